using System.Numerics;
using Yearlight.Platform.Drawing.Painting;

namespace Yearlight.Platform.Drawing.Figures;

/// <summary>Shows a drawing of a fighter and the light of its weapon above it. A negative x scale mirrors both.</summary>
public sealed class FigureRenderer : SceneRenderer
{
    private readonly Footprints _footprints = new();
    private float _trembling;

    public FigureSheet? Sheet { get; set; }

    /// <summary>The drawing's number on the sheet.</summary>
    public int Picture { get; set; }

    /// <summary>The light's number, -1 for none.</summary>
    public int Light { get; set; } = -1;

    /// <summary>Dressed as the second player.</summary>
    public bool UsesSecondColours { get; set; }

    /// <summary>What the clip sets off besides, and its time in frames.</summary>
    internal ClipFilm[] Films { get; set; } = [];
    internal float ClipFrame { get; set; }

    /// <summary>Where it touches the floor: x, y and width of each such place, one after the other.</summary>
    internal float[] Ground { get; set; } = [];

    /// <summary>Multiplies the dust that it raises.</summary>
    public Colour Dust { get; set; } = Colour.White;

    /// <summary>Only there does it raise dust and darken what it stands on.</summary>
    public bool IsOnFloor { get; set; } = true;

    /// <summary>Where in the world the ground ends on which it stands; no sole darkens anything beyond.</summary>
    public (float Left, float Right) Footing { get; set; } = (float.MinValue, float.MaxValue);

    public override IEnumerable<Assets.Picture> Pictures => Sheet?.PicturesFor(UsesSecondColours) ?? [];

    /// <summary>Shakes for some seconds, less and less, like somebody who was struck. Nothing but the picture moves.</summary>
    public void Tremble(float seconds) => _trembling = seconds;

    protected internal override void LateFrame()
    {
        float seconds = GameHost.I.Clock.DisplayDelta;
        _trembling = Math.Max(0, _trembling - seconds);
        _footprints.Follow(Films, ClipFrame, seconds * FigureClip.FramesPerSecond, Transform, IsOnFloor);
    }

    protected internal override void ReturnedToPool()
    {
        _trembling = 0;
        _footprints.Clear();
    }

    protected internal override void Paint(Brush brush)
    {
        if (Sheet == null) return;
        Matrix3x2 place = brush.Place;
        if (_trembling > 0) brush.Place = Matrix3x2.CreateTranslation(Aside(_trembling), 0) * place;
        Paint(brush, Sheet, Picture, UsesSecondColours);
        uint white = brush.Colour.WithAlpha(brush.Colour.A * Colour.A).Pack();
        brush.Draw(Sheet.Lights(UsesSecondColours), Sheet.Light(Light), new Vector2(FigureSheet.LightScale / Sheet.PixelsPerUnit), white);
        brush.Place = place;
        foreach (ClipFilm film in Films)
            if (!film.StaysBehind) film.Paint(brush, ClipFrame);
        brush.Colour *= Dust;
        _footprints.Paint(brush);
    }

    internal static void Paint(Brush brush, FigureSheet sheet, int picture, bool secondColours) =>
        brush.Draw(sheet.Figures(secondColours), sheet.Picture(picture), new Vector2(1 / sheet.PixelsPerUnit), brush.Colour.Pack());

    /// <summary>To and fro every thirtieth of a second; a longer shake reaches further.</summary>
    private static float Aside(float left) => (0.03f + 0.4f * left) * ((int)(left * 30) % 2 == 0 ? 1 : -1);
}
