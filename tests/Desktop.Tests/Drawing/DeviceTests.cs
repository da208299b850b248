using System.Numerics;
using System.Runtime.InteropServices;
using Yearlight.Engine.Assets;
using Yearlight.Platform;
using Yearlight.Platform.Assets;
using Yearlight.Platform.Drawing;
using Yearlight.Platform.Drawing.Figures;
using Yearlight.Platform.Drawing.Painting;
using Yearlight.Platform.Drawing.Screen;
using Yearlight.Platform.Objects;

namespace Yearlight.Desktop.Drawing;

/// <summary>What only a drawing device can tell.</summary>
public sealed class DeviceTests : IClassFixture<DeviceWindow>, IDisposable
{
    private const uint Red = 0xff0000ff, Blue = 0xffff0000, Cyan = 0xffffff00, Yellow = 0xff00ffff;

    private readonly DeviceWindow _window;
    private readonly List<string> _errors = [];

    public DeviceTests(DeviceWindow window)
    {
        _window = window;
        Log.Written += Note;
    }

    public void Dispose() => Log.Written -= Note;

    [ScreenFact]
    public void Every_shader_works_on_the_device_and_a_missing_one_is_named()
    {
        string[] shaders = [.. ShaderLibrary.Names];
        Assert.True(shaders.Length > PostEffects.All.Count);
        _window.Show([], (drawer, _) => DrawWith(drawer, shaders));
        Assert.Empty(_errors);
        _window.Show([], (drawer, _) => DrawWith(drawer, ["nothing"]));
        Assert.Contains("content/shaders/nothing.frag", Assert.Single(_errors));
    }

    [ScreenFact]
    public void Screen_effects_change_the_stage_alone_or_the_whole_picture()
    {
        PostVolume volume = new() { Profile = new PostProfile(new PostEffect(PostEffects.Inverted)), Weight = 0 };
        Assert.Equal([Red, Blue], StageAndFighter(volume));
        volume = new() { Profile = volume.Profile, OnlyStage = true };
        Assert.Equal([Cyan, Blue], StageAndFighter(volume));
        volume = new() { Profile = volume.Profile };
        Assert.Equal([Cyan, Yellow], StageAndFighter(volume));
        Assert.Empty(_errors);
    }

    [ScreenFact]
    public void Screen_effects_leave_the_bars_beside_the_picture_alone()
    {
        SceneObject camera = new("camera", new Camera { OrthographicSize = 1, Viewport = new Area(0.25f, 0, 0.5f, 1), Background = new Colour(1, 0, 0) });
        SceneObject effect = new("effect", new PostVolume { Profile = new PostProfile(new PostEffect(PostEffects.Inverted)) });
        uint[] colours = _window.Show([camera, effect], static (drawer, pixel) =>
            drawer.Textures.Get(Shapes.Sheet) == null ? null : new[] { pixel(-110, 0), pixel(-90, 0), pixel(90, 0), pixel(110, 0) });
        Assert.Equal([0xff000000, Cyan, Cyan, 0xff000000], colours);
    }

    [ScreenFact]
    public void A_picture_that_cannot_be_read_is_named_once_and_the_rest_is_drawn()
    {
        var broken = new Picture("torn", static () => [1, 2, 3]);
        SceneObject torn = new("torn", new SpriteRenderer { Sprite = new Sprite(broken, 0, 0, 1, 1, default) });
        uint[] colours = _window.Show([Camera(), torn, Square(0, 0, new Colour(1, 0, 0))], (drawer, pixel) =>
            drawer.Textures.Load(broken).IsCompleted && drawer.Textures.Get(Shapes.Sheet) != null && pixel(0, 0) != 0xff000000 ? new[] { pixel(0, 0) } : null);
        Assert.Equal([Red], colours);
        Assert.Contains("\"torn\"", Assert.Single(_errors));
    }

    [ScreenFact]
    public void Large_pictures_arrive_whole_in_full_and_in_half_precision()
    {
        const int side = 400;
        uint[] rows = [.. Enumerable.Range(0, side * side).Select(static at => at < side * side / 2 ? Red : Blue)];
        byte[] file = PngWriter.Write(side, side, MemoryMarshal.AsBytes(rows.AsSpan()));
        SceneObject Show(bool isFlat, float x)
        {
            SceneObject square = new("square", new SpriteRenderer { Sprite = Sprite.Whole(new Picture("rows", () => file) { IsFlat = isFlat }, side) });
            square.Transform.LocalPosition = new Vector3(x, 0, 0);
            return square;
        }
        uint[] colours = _window.Show([Camera(), Show(isFlat: false, -0.5f), Show(isFlat: true, 0.5f)], static (drawer, pixel) =>
            drawer.Textures.IsIdle && pixel(-50, 20) != 0xff000000 && pixel(50, 20) != 0xff000000
                ? new[] { pixel(-95, -45), pixel(-5, -5), pixel(-95, 5), pixel(-5, 45), pixel(5, -45), pixel(95, -5), pixel(5, 5), pixel(95, 45) } : null);
        Assert.Equal([Red, Red, Blue, Blue, Red, Red, Blue, Blue], colours);
    }

    [ScreenFact]
    public void A_fight_leaves_behind_the_large_pictures_that_only_earlier_screens_have_shown()
    {
        byte[] file = PngWriter.Write(600, 600, new byte[600 * 600 * 4]);
        Picture menu = new("menu", () => file), word = new("word", () => file), rival = new("rival", () => file), fighter = new("fighter", () => file);
        Picture[] left = _window.Show([], (drawer, _) =>
        {
            long now = 1000;
            using TextureStore store = new(drawer.Device) { Time = () => now };
            Bring(store, menu, word, rival);
            now += 1000;
            store.ChangeScreen(isFight: false, menus: [menu, word]);
            Bring(store, fighter);
            now += 1000;
            store.ChangeScreen(isFight: true, menus: [menu, word]);
            Bring(store, word);
            Assert.All([menu, word, rival, fighter], static picture => Assert.NotNull(picture.DeviceCopy));
            now += 10000;
            for (int frame = 0; frame < 60; frame++) store.Update();
            return new[] { menu, word, rival, fighter }.Where(static picture => picture.DeviceCopy != null).ToArray();
        });
        Assert.Equal([word, fighter], left);
    }

    [ScreenFact]
    public void The_screen_tells_how_often_it_can_draw()
    {
        int[] rates = _window.Show([], static (_, _) => GameHost.I.Get<IWindow>().RefreshRates.ToArray());
        Assert.NotEmpty(rates);
        Assert.All(rates, static rate => Assert.InRange(rate, 0, 1000));
    }

    [ScreenFact]
    public void A_photo_shows_an_object_whole_and_nothing_around_it()
    {
        SceneObject body = Square(0, 0, new Colour(1, 0, 0)), arm = Square(0, 1, new Colour(0, 0, 1));
        body.AddChild(arm);
        arm.Layer = 5;
        using Pixels photo = Photo([Camera(), Square(0, 0, new Colour(0, 1, 0)), body], body);
        Assert.Equal([Red, Blue, 0u], new[] { At(photo, 50, 250), At(photo, 450, 250), At(photo, 250, 10) });
        Assert.Equal((0, 5), (body.Layer, arm.Layer));
    }

    [ScreenFact]
    public void A_fighter_has_second_colours_all_over()
    {
        FigureSheet sheet = FigureSheet.Load(Bundle.Open(ResUtils.getABUrl("raskel")));
        FigureRenderer figure = new() { Sheet = sheet };
        SceneObject fighter = new("raskel", figure);
        using Pixels first = Photo([Camera(), fighter], fighter);
        figure = new() { Sheet = sheet, UsesSecondColours = true };
        using Pixels second = Photo([Camera(), fighter = new("raskel", figure)], fighter);
        int drawn = 0, changed = 0;
        for (int i = 0; i < first.Data.Length; i += 4)
        {
            Assert.InRange(second.Data[i + 3] - first.Data[i + 3], -16, 16);                  // the same outline
            if (first.Data[i + 3] < 250) continue;
            drawn++;
            if (!first.Data.Slice(i, 3).SequenceEqual(second.Data.Slice(i, 3))) changed++;
        }
        Assert.InRange(drawn, 10000, 200000);
        Assert.InRange(changed / (double)drawn, 0.3, 1);
    }

    private static void Bring(TextureStore store, params Picture[] pictures)
    {
        store.Update();
        foreach (Picture picture in pictures) _ = store.Load(picture);
        while (!store.IsIdle)
        {
            Thread.Sleep(1);
            store.Update();
        }
    }

    private Pixels Photo(SceneObject[] scene, SceneObject of)
    {
        Picture photo = _window.Show(scene, (drawer, _) => drawer.Textures.IsIdle ? new PhotoTool(drawer, of.World!).TakePhotoTexture2D(of) : null);
        return PngReader.TryRead(photo.ReadBytes())!;
    }

    private static uint At(Pixels photo, int x, int y) => BitConverter.ToUInt32(photo.Data[((y * photo.Width + x) * 4)..]);

    private uint[] StageAndFighter(PostVolume volume)
    {
        SceneObject[] scene =
        [
            Camera(), new("effect", volume),
            Square(SortingLayers.StageBack, -0.5f, new Colour(1, 0, 0)), Square(SortingLayers.Fighter, 0.5f, new Colour(0, 0, 1)),
        ];
        return _window.Show(scene, static (drawer, pixel) => drawer.Textures.Get(Shapes.Sheet) == null ? null : new[] { pixel(-50, 0), pixel(50, 0) });
    }

    private static SceneObject Camera() => new("camera", new Camera { OrthographicSize = 1 });

    private static SceneObject Square(int layer, float x, Colour colour)
    {
        Area part = Shapes.Square;
        SceneObject square = new("square", new SpriteRenderer
        {
            Sprite = new Sprite(Shapes.Sheet, part.X, part.Y, part.Width, part.Height, new Vector2(4, 4), 16),
            SortingLayer = layer,
            Colour = colour,
        });
        square.Transform.LocalPosition = new Vector3(x, 0, 0);
        return square;
    }

    /// <summary>Shaders are compiled by the first drawing, which waits for the picture.</summary>
    private static object? DrawWith(BrushDrawer drawer, string[] shaders)
    {
        if (drawer.Textures.Get(Shapes.Sheet) == null) return null;
        var brush = new Brush();
        foreach (string shader in shaders)
        {
            brush.Material = Materials.Named(shader);
            brush.Draw(Shapes.Sheet, Shapes.Disc, new Area(0, 0, 30, 30), Colour.White);
        }
        drawer.Draw(brush, Microsoft.Xna.Framework.Matrix.Identity);
        return drawer;
    }

    private void Note(LogLevel level, string text)
    {
        if (level == LogLevel.Error) _errors.Add(text);
    }
}
