using System.Numerics;
using Yearlight.Platform.Assets;
using Yearlight.Platform.Drawing;
using Yearlight.Platform.Drawing.Figures;
using Yearlight.Platform.Drawing.Films;
using Yearlight.Platform.Drawing.Screen;
using Yearlight.Platform.Drawing.Stages;
using Yearlight.Platform.Objects;
using Yearlight.Platform.Scenes;

namespace Yearlight.Desktop.Look;

/// <summary>A stage with two fighters who go through their moves, without any rules: to look at the drawing.</summary>
/// <param name="effect">A screen effect to lay over it, or none.</param>
internal sealed class LookScene(string bundles, string stage, string? effect) : Scene
{
    public const string Name = "Look";

    private readonly List<FigureSheet> _figures = [];
    private StageSheet _stage = null!;
    private FilmSheet _films = null!;

    public override async Task Prepare(IProgress<float> progress)
    {
        _stage = StageSheet.Load(await Open(stage));
        _films = FilmSheet.Load(await Open("effects"));
        foreach (string fighter in (string[])["raskel", "sellum"]) _figures.Add(FigureSheet.Load(await Open(fighter)));
    }

    public override void Build(World world)
    {
        var camera = new SceneObject("camera", new Camera(), new LookCamera());
        world.Add(camera);
        foreach (SceneObject layer in _stage.Build()) world.Add(layer);
        Fighter(world, _figures[0], -2.6f, mirrored: false, second: false, ["idle", "K1A", "K2A", "K3A", "idle", "walk"]);
        Fighter(world, _figures[1], 2.2f, mirrored: true, second: true, ["idle", "defense", "idle", "K1A", "K3A", "idle"]);
        Film(world, "slash-heavy", 2.2f, 1.2f);
        Film(world, "aura-burning", 5.4f, 0);
        Film(world, "hit-ice", -5.4f, 1.1f);
        if (effect != null) world.Add(new SceneObject("effect", new PostVolume { Profile = new PostProfile(new PostEffect(effect)) }));
    }

    private void Fighter(World world, FigureSheet sheet, float x, bool mirrored, bool second, string[] clips)
    {
        var figure = new FigureRenderer { Sheet = sheet, UsesSecondColours = second, Colour = _stage.Light.Tint };
        var shadow = new FigureShadow { Figure = figure };
        shadow.Follow(_stage.Light);
        var fighter = new SceneObject(sheet.Id, figure, shadow, new LookPlayer([.. clips.Where(sheet.Clips.ContainsKey).Select(clip => sheet.Clips[clip])]));
        fighter.Transform.LocalPosition = new Vector3(x, 0, 0);
        fighter.Transform.LocalScale = new Vector3(mirrored ? -1 : 1, 1, 1);
        world.Add(fighter);
    }

    private void Film(World world, string name, float x, float y)
    {
        if (_films[name] is not { } film) return;
        var shown = new SceneObject(name, new FilmRenderer(film) { Loops = true });
        shown.Transform.LocalPosition = new Vector3(x, y, 0);
        world.Add(shown);
    }

    private Task<Bundle> Open(string name) => Bundle.OpenAsync(Path.Combine(bundles, name + Bundle.Extension));
}
