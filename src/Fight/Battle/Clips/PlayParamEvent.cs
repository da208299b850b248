namespace Yearlight.Battle.Clips;

/// <summary>A callback of a played clip.</summary>
public delegate void PlayParamEvent();
