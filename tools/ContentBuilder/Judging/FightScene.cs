/*
 * Composes a still of a fight from a stage, fighters and effects. Add and AddEffect prepare their
 * sprite or film at once but put off the drawing, storing it as an action in a list. Draw then
 * runs these actions inside the stage view, so the order of the calls decides what covers what.
 * Stand is also used by sheets that have no stage.
 */
using System.Numerics;
using SkiaSharp;
using Yearlight.ContentBuilder.Drawing;
using Yearlight.ContentBuilder.Effects;
using Yearlight.ContentBuilder.Figures;
using Yearlight.ContentBuilder.Stages;

namespace Yearlight.ContentBuilder.Judging;

/// <summary>Fighters and effects on a stage, lit by it, as a fight shows them.</summary>
public sealed class FightScene(FighterLibrary fighters, Stage stage, float camera = 0, float units = Stage.ClosestView)
{
    private readonly StageView _view = new(stage, camera, units: units);
    /// <summary>
    /// In drawing order: later entries cover earlier ones. Draw leaves the list as it is.
    /// </summary>
    private readonly List<Action<SKCanvas>> _actors = [];

    /// <summary>Two game units at this view.</summary>
    private float FighterHeight => 2 * _view.PixelsPerUnit;

    public void Add(string fighter, string move, int frame, float x, bool mirrored = false)
    {
        var light = stage.Light;
        float side = mirrored ? -1 : 1;
        // A mirrored fighter is photographed unmirrored and flipped later by Stand. The X of each
        // light is therefore negated beforehand: a sun at X .4 is set to -.4, and the flip brings
        // it back to the stage's side.
        var shot = new Shot(FighterHeight, new(2.8f, 2.8f, 1.4f, 3.4f), 4) { Lighting = Lighting(light, side),
            FloorSun = light.FloorSun with { X = light.FloorSun.X * side } };
        var sprite = Photographer.Frame(fighters.Fighter(fighter), fighters.Moves(fighter).Move(move), frame, shot);
        // Changes the sprite's own pixels, so it must happen before the stored action draws them.
        Tint(sprite, Colours.Parse(light.Tint));
        var at = _view.Screen(x);
        _actors.Add(canvas => Stand(canvas, sprite, at, Colours.Skia(light.Shadow, light.ShadowStrength), mirrored,
            Colours.Skia(light.Air, light.AirStrength)));
    }

    public void AddEffect(string name, int frame, float x, float y)
    {
        var film = FilmPress.Press(FilmLibrary.Find(name));
        var at = _view.Screen(x, y);
        // Brings the film to the scale of the view: a film made at 200 pixels per unit is drawn at
        // .8 when the view has 160.
        _actors.Add(canvas => film.Draw(canvas, frame, at.X, at.Y, _view.PixelsPerUnit / film.Film.PixelsPerUnit));
    }

    public SKBitmap Draw() => _view.Draw(canvas =>
    {
        foreach (var actor in _actors) actor(canvas);
    });

    /// <summary>Draws a sprite above its own shadow.</summary>
    /// <param name="halo">Air that glows round the figure and lifts it off a busy background.</param>
    public static void Stand(SKCanvas canvas, Sprite sprite, SKPoint at, SKColor shadow, bool mirrored = false, SKColor halo = default)
    {
        canvas.Save();
        // Canvas transforms apply to the sprite in reverse order: its foot is first moved to the
        // origin, then flipped there, then carried to its place. The flip thus turns the figure
        // about its foot. Rounding both moves keeps the sprite on whole pixels.
        canvas.Translate(MathF.Round(at.X), MathF.Round(at.Y));
        if (mirrored) canvas.Scale(-1, 1);
        canvas.Translate(-MathF.Round(sprite.Foot.X), -MathF.Round(sprite.Foot.Y));
        if (sprite.Shadow != null) DrawFlat(canvas, sprite.Shadow, shadow, 1.4f);
        // The default colour has no alpha, so callers that pass no halo skip this step. It must
        // precede the figure, which lies on top.
        if (halo.Alpha > 0) DrawFlat(canvas, sprite, halo, 7);
        using var picture = Pictures.From(sprite);
        canvas.DrawBitmap(picture, 0, 0, SKSamplingOptions.Default);
        canvas.Restore();
    }

    private static void DrawFlat(SKCanvas canvas, Sprite sprite, SKColor colour, float blur)
    {
        using var picture = Pictures.From(sprite);
        // SrcIn keeps the sprite's alpha but replaces its colour, leaving a flat silhouette to
        // blur.
        using var tint = SKColorFilter.CreateBlendMode(colour, SKBlendMode.SrcIn);
        using var soft = SKImageFilter.CreateBlur(blur, blur);
        using var paint = new SKPaint { ColorFilter = tint, ImageFilter = soft };
        canvas.DrawBitmap(picture, 0, 0, SKSamplingOptions.Default, paint);
    }

    private static Lighting Lighting(StageLight light, float side) => Yearlight.ContentBuilder.Drawing.Lighting.Default with
    {
        Sun = Vector3.Normalize(light.Sun with { X = light.Sun.X * side }),
        RimFrom = Vector2.Normalize(light.RimFrom with { X = light.RimFrom.X * side }),
        RimColour = Colours.Parse(light.Rim) * 1.15f,
        RimWidth = .028f,
        Ground = new(.86f, .82f, .92f),
    };

    /// <summary>
    /// Multiplies red, green and blue in place and skips each fourth byte, the alpha; a channel of
    /// 200 with a factor of .9 becomes 180. Factors must stay within 0 and 1, since the cast does
    /// not clamp.
    /// </summary>
    private static void Tint(Sprite sprite, Vector3 tint)
    {
        for (int i = 0; i < sprite.Pixels.Length; i++)
            if (i % 4 != 3) sprite.Pixels[i] = (byte)(sprite.Pixels[i] * tint[i % 4]);
    }
}
