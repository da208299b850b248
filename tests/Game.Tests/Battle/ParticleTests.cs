using Yearlight.Battle.View.Particles;
using Yearlight.Platform.Drawing.Particles;
using Yearlight.Platform.Objects;
using static Yearlight.Battle.View.Particles.StopParticleSysType;

namespace Yearlight.Battle;

public sealed class ParticleTests
{
    [Theory]
    [InlineData(null, Hurt, false)]                            // unmarked ones end with the move they belong to
    [InlineData(null, ChangeAction, true)]
    [InlineData(Hurt | ChangeAction, ChangeAction, false)]
    [InlineData(Hurt | ChangeAction, All, true)]
    [InlineData(Never, Hurt, true)]                            // what drifts about a fighter stays
    public void A_mark_says_which_occasions_end_a_fighters_particles(StopParticleSysType? mark, StopParticleSysType occasion, bool stays)
    {
        SceneObject fighter = new("fighter"), sparks = fighter.AddChild(new SceneObject("sparks", new ParticleSystem(new ParticleLook())));
        if (mark is { } marked) sparks.Add(new FighterParticleSystem { stopType = marked });
        new ParticleSysRender(fighter).DisActive(occasion);
        Assert.Equal(stays, sparks.ActiveSelf);
    }
}
