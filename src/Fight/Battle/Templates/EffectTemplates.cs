using Yearlight.Battle.Effects;
using Yearlight.Battle.View;
using Yearlight.Battle.View.Lights;
using Yearlight.Battle.View.Particles;
using Yearlight.Battle.View.Surround;
using Yearlight.Battle.View.Volumes;
using Yearlight.Data.Effects;
using Yearlight.Engine.Assets;
using Yearlight.Platform.Drawing.Films;
using Yearlight.Platform.Drawing.Painting;
using Yearlight.Platform.Drawing.Particles;
using Yearlight.Platform.Drawing.Screen;

namespace Yearlight.Battle.Templates;

/// <summary>
/// The objects that data files of effects name: a film by its own name ("guard"), a full-screen picture as "backdrop/knock-out",
/// and everything of several parts, flashes too, by the name under which <see cref="ComposedEffect"/> describes it.
/// </summary>
public sealed class EffectTemplates(FilmSheet? films, Bundle? backdrops, IReadOnlyDictionary<string, ComposedEffect> composed)
{
    private const string Backdrop = "backdrop/";

    private readonly Dictionary<string, Template?> _known = [];
    private readonly BackdropIndex? _backdrops = backdrops?.Get<BackdropIndex>("backdrops");

    /// <summary>Those of the built content.</summary>
    public static EffectTemplates OfContent() => new(
        Bundles.Find("effects") is { } films ? FilmSheet.Load(films) : null, Bundles.Find("backdrops"),
        Bundles.Find("gamedata")?.Get<Dictionary<string, ComposedEffect>>("composedEffects") ?? []);

    /// <summary>The template of a name; the same one each time, or nothing.</summary>
    public Template? Find(string name)
    {
        if (!_known.TryGetValue(name, out Template? template)) _known[name] = template = Make(name);
        return template;
    }

    /// <summary>An effect that shows one film.</summary>
    public static Template OfFilm(Film film) => new(film.Name, () =>
    {
        SceneObject effect = new(film.Name, new EffectMain(), new FilmRenderer(film));
        if (FloorDust.Films.Contains(film.Name)) effect.Add(new FloorDust());
        return effect;
    });

    private Template? Make(string name)
    {
        if (name.StartsWith(Backdrop, StringComparison.Ordinal)) return OfBackdrop(name[Backdrop.Length..]);
        if (composed.TryGetValue(name, out ComposedEffect? parts)) return new Template(name, () => Build(name, parts));
        return films?[name] is { } film ? OfFilm(film) : null;
    }

    private Template? OfBackdrop(string name)
    {
        if (_backdrops == null || !_backdrops.names.Contains(name)) return null;
        Picture[] frames = [.. Enumerable.Range(0, _backdrops.frames).Select(i => backdrops!.Get<Picture>($"{name}-{i}")).OfType<Picture>()];
        return frames.Length == 0 ? null : new Template(name, () => new SceneObject(name, new EffectMain(), new BackdropRenderer(frames, _backdrops.rate)));
    }

    private SceneObject Build(string name, ComposedEffect parts)
    {
        SceneObject root = new(name);
        if (parts.Film != null && films?[parts.Film] is { } film) root.Add(new FilmRenderer(film));
        foreach (ParticleLook look in parts.Particles) root.AddChild(new SceneObject("particles", Cloud(look)));
        if (parts.Orbs is { } orbs) root.AddChild(Circle(orbs));
        if (parts.Lamp is { } lamp) AddFlash(root, lamp, hasParticles: parts.Particles.Count > 0);
        else root.Add(new EffectMain { removeOnEndObjects = parts.Wave is { } wave ? [root.AddChild(Wave(wave))] : [] });
        if (parts.Picture != VolumeEffectType.UNSET) root.AddChild(new SceneObject("picture",
            new PostVolume { Profile = new VolumeEffectDefine { type = parts.Picture }.MakeProfile(), Weight = 0, OnlyStage = true }, new VolumeEffectRender()));
        return root;
    }

    /// <summary>Particles as effects show them: before the fighters and with a light of their own.</summary>
    public static ParticleSystem Cloud(ParticleLook look) => new(look) { SortingLayer = SortingLayers.EffectFront, IsLit = false };

    private static void AddFlash(SceneObject root, ComposedEffect.Flash lamp, bool hasParticles)
    {
        root.Add(new ShineLight { holdTime = lamp.Seconds });
        root.Add(new Light { Radius = lamp.Radius, Intensity = lamp.Intensity, Darkens = lamp.Darkens, SortingLayer = SortingLayers.EffectBack });
        if (hasParticles) root.Add(new SimpleShineView());
    }

    /// <summary>The orbs stand there from the start: a running fight makes none.</summary>
    private static SceneObject Circle(ComposedEffect.Ring ring)
    {
        SceneObject[] orbs = [.. Enumerable.Range(0, ring.Count).Select(_ => Orb(ring))];
        SceneObject circle = new("orbs", new SurroundEffect
        {
            aliveItemCount = ring.Count, itemAngleGap = MathF.Tau / ring.Count, items = [.. orbs.Select(static orb => orb.Get<SurroundItem>()!)],
        });
        foreach (SceneObject orb in orbs) circle.AddChild(orb);
        return circle;
    }

    private static SceneObject Orb(ComposedEffect.Ring ring)
    {
        ParticleSystem look = Cloud(ring.Look);
        look.Loops = true;
        SceneObject light = new("light", look);
        SceneObject orb = new("orb", new SurroundItem
        {
            loopEffect = light, centerPos = new Vector2(0, ring.Height), semiMajorAxis = ring.Radius.X, semiMinorAxis = ring.Radius.Y, orbitSpeed = ring.Speed,
        });
        orb.AddChild(light);
        return orb;
    }

    private static SceneObject Wave(ComposedEffect.Spread wave)
    {
        Area ring = Shapes.Ring;
        Sprite sprite = new(Shapes.Sheet, ring.X, ring.Y, ring.Width, ring.Height, new Vector2(ring.Width, ring.Height) / 2, ring.Width / 2);
        return new SceneObject("wave", new SpriteRenderer { Sprite = sprite, Adds = true, IsLit = false, SortingLayer = SortingLayers.EffectFront },
            new Clips.Animator([new WaveClip(wave)]), new EffectAnimation());
    }

    private sealed class BackdropIndex
    {
        public List<string> names { get; set; } = [];
        public int frames { get; set; }
        public float rate { get; set; } = 15;
    }
}
