namespace Yearlight.Battle;

/// <summary>A callback of a played clip.</summary>
public delegate void PlayParamEvent();
