using System.Numerics;
using Yearlight.Platform.Drawing.Painting;

namespace Yearlight.Platform.Drawing.Figures;

/// <summary>Shows a drawing of a fighter and the light of its weapon above it. A negative x scale mirrors both.</summary>
public sealed class FigureRenderer : SceneRenderer
{
    private readonly Footprints _footprints = new();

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

    public override IEnumerable<Assets.Picture> Pictures => Sheet?.PicturesFor(UsesSecondColours) ?? [];

    protected internal override void LateFrame() =>
        _footprints.Follow(Films, ClipFrame, GameHost.I.Clock.DisplayDelta * FigureClip.FramesPerSecond, Transform);

    protected internal override void ReturnedToPool() => _footprints.Clear();

    protected internal override void Paint(Brush brush)
    {
        if (Sheet == null) return;
        Paint(brush, Sheet, Picture, UsesSecondColours);
        uint white = brush.Colour.WithAlpha(brush.Colour.A * Colour.A).Pack();
        brush.Draw(Sheet.Lights(UsesSecondColours), Sheet.Light(Light), new Vector2(FigureSheet.LightScale / Sheet.PixelsPerUnit), white);
        foreach (ClipFilm film in Films)
            if (!film.StaysBehind) film.Paint(brush, ClipFrame);
        _footprints.Paint(brush);
    }

    internal static void Paint(Brush brush, FigureSheet sheet, int picture, bool secondColours) =>
        brush.Draw(sheet.Figures(secondColours), sheet.Picture(picture), new Vector2(1 / sheet.PixelsPerUnit), brush.Colour.Pack());
}
