using Yearlight.Platform.Drawing.Films;
using Yearlight.Platform.Drawing.Particles;
using Yearlight.Platform.Objects;

namespace Yearlight.Platform.Drawing;

public class TimedRendererTests
{
    private const string Films = """
        {"hit":{"loops":false,"place":"around","pixelsPerUnit":100,
         "pictures":[[[0,0,2,2,-1,-1]],[[2,0,2,2,-1,-1]],[[4,0,2,2,-1,-1]]],"lights":[[],[],[]]}}
        """;

    [Fact]
    public void A_film_stretches_over_its_life_and_is_gone_after_it_unless_it_loops()
    {
        using var bundle = new SmallBundle("effects", Films, "hit", "hit.glow");
        var film = new FilmRenderer(FilmSheet.Load(bundle.Bundle)["hit"]!);
        Assert.Equal(0.1f, film.Duration, 0.0001f);
        film.Life = 0.6f;
        Assert.Equal([0, 1, 2, -1], Frames(film, 0.25f, 4));
        film.Loops = true;
        film.Play();
        Assert.Equal([0, 1, 2, 0], Frames(film, 0.2f, 4));
        Assert.Equal(SortingLayers.EffectBack, film.SortingLayer);
    }

    [Fact]
    public void Particles_come_at_their_rate_never_exceed_their_number_and_run_out()
    {
        ParticleSystem sparks = Living(new ParticleLook { Burst = 3, Rate = 10, Duration = 1, Life = 0.5f, Spread = 0, Most = 7 });
        sparks.Advance(0.01f);
        Assert.Equal(3, sparks.Count);
        for (int i = 0; i < 45; i++) sparks.Advance(0.01f);
        Assert.Equal(7, sparks.Count);
        for (int i = 0; i < 200; i++) sparks.Advance(0.01f);
        Assert.Equal((0, false), (sparks.Count, sparks.IsAlive));
    }

    [Fact]
    public void A_stopped_system_bears_nothing_new_and_lets_the_rest_fly_on()
    {
        ParticleSystem dust = Living(new ParticleLook { Burst = 4, Rate = 50, Life = 0.5f });
        dust.Loops = true;
        dust.Advance(0.02f);
        int before = dust.Count;
        dust.Stop();
        dust.Advance(0.05f);
        Assert.Equal((before, true), (dust.Count, dust.IsAlive));
    }

    private static ParticleSystem Living(ParticleLook look)
    {
        var system = new ParticleSystem(look);
        new World().Add(new SceneObject("particles", system));
        return system;
    }

    private static int[] Frames(FilmRenderer film, float step, int count) => [.. Enumerable.Range(0, count).Select(_ =>
    {
        int frame = film.Frame;
        film.Advance(step);
        return frame;
    })];
}
