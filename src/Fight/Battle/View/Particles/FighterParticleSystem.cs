namespace Yearlight.Battle.View.Particles;

/// <summary>Says when the object that carries it is switched off. One without it goes when its fighter rests or is hurt.</summary>
public sealed class FighterParticleSystem : Component
{
    public const StopParticleSysType Usual = StopParticleSysType.Idle | StopParticleSysType.Hurt;

    public StopParticleSysType stopType { get; set; } = Usual;
}
