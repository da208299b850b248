namespace Yearlight.ContentBuilder.Effects;

/// <summary>A formula that gives the heat at a place, in game units; 0 and less is nothing.</summary>
public delegate float Field(float x, float y);
