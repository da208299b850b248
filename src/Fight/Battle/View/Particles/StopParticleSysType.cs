namespace Yearlight.Battle.View.Particles;

/// <summary>Occasions on which a fighter's particles are switched off.</summary>
[Flags]
public enum StopParticleSysType
{
    Never = 0,
    Idle = 2,
    Hurt = 4,
    ChangeAction = 8,
    ChangeAnimation = 16,
    All = Idle | Hurt | ChangeAction | ChangeAnimation,
}
