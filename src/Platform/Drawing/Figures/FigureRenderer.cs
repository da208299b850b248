using Yearlight.Platform.Drawing.Painting;

namespace Yearlight.Platform.Drawing.Figures;

/// <summary>Shows a drawing of a fighter and the light of its weapon above it. A negative x scale mirrors both.</summary>
public sealed class FigureRenderer : SceneRenderer
{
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

    protected internal override void Paint(Brush brush)
    {
        if (Sheet == null) return;
        Paint(brush, Sheet, Picture, UsesSecondColours);
        uint white = brush.Colour.WithAlpha(brush.Colour.A * Colour.A).Pack();
        foreach (ref readonly Patch patch in Sheet.Light(Light))
            brush.Draw(Sheet.Lights(UsesSecondColours), patch.Part, Place(patch, Sheet.PixelsPerUnit, FigureSheet.LightScale), white);
        foreach (ClipFilm film in Films) film.Paint(brush, ClipFrame);
    }

    internal static void Paint(Brush brush, FigureSheet sheet, int picture, bool secondColours)
    {
        uint colour = brush.Colour.Pack();
        foreach (ref readonly Patch patch in sheet.Picture(picture))
            brush.Draw(sheet.Figures(secondColours), patch.Part, Place(patch, sheet.PixelsPerUnit, 1), colour);
    }

    private static Area Place(in Patch patch, float pixelsPerUnit, float scale)
    {
        float unit = 1 / pixelsPerUnit, width = patch.Part.Width * scale * unit, height = patch.Part.Height * scale * unit;
        return new Area(patch.Left * unit, -patch.Top * unit - height, width, height);
    }
}
