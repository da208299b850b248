namespace Yearlight.Fighters.Movement;

/// <summary>A jump or drop starts; its velocity comes right after.</summary>
public delegate void JumpSuccessHandler();
