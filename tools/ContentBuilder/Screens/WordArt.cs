using SkiaSharp;
using static Yearlight.ContentBuilder.Drawing.Noise;
using static Yearlight.ContentBuilder.Screens.Lettering;
using static Yearlight.ContentBuilder.Screens.Pen;
using static Yearlight.ContentBuilder.Screens.Theme;

namespace Yearlight.ContentBuilder.Screens;

/// <summary>Big lettering: heavy leaning characters in flat heat colours, cut through by one blow.</summary>
public sealed class WordArt
{
    /// <summary>The slope of the cut and of the bands of colour.</summary>
    private const float Slope = -.10f;

    private readonly SKCanvas _canvas;
    private readonly SKColor[] _heat;
    private readonly float _edge;
    private readonly float _size;
    private readonly SKRect _bounds;

    private WordArt(SKCanvas canvas, SKColor[] heat, float edge, float size, SKRect bounds) =>
        (_canvas, _heat, _edge, _size, _bounds) = (canvas, heat, edge, size, bounds);

    /// <summary>Text with its middle at x, y.</summary>
    /// <param name="heat">Four colours from bright to dark; the last one rims the letters.</param>
    public static void Draw(SKCanvas canvas, string text, float x, float y, float size, SKColor[] heat, SKTypeface? face = null,
        float lean = .22f, float edge = 14, bool cut = true, float track = 0)
    {
        using var outline = Outline(text, face ?? Word, size, lean, track);
        var bounds = outline.Bounds;
        Draw(canvas, outline, x - bounds.MidX, y - bounds.MidY, heat, edge, cut, size);
    }

    /// <summary>Any outline, moved to its place.</summary>
    public static void Draw(SKCanvas canvas, SKPath outline, float x, float y, SKColor[] heat, float edge, bool cut, float size)
    {
        using var letters = new SKPath();
        outline.Transform(SKMatrix.CreateTranslation(x, y), letters);
        var art = new WordArt(canvas, heat, edge, size, letters.Bounds);
        var parts = cut ? art.Cut(letters) : [new SKPath(letters)];
        foreach (var part in parts) art.DrawInk(part);
        foreach (var part in parts) art.DrawColour(part);
        if (cut) art.DrawFlash();
        foreach (var part in parts) part.Dispose();
    }

    /// <summary>Half the width of the gap that the blow leaves.</summary>
    private float Gap => _size * .030f;

    /// <summary>Where the blow passes at x.</summary>
    private float CutAt(float x) => _bounds.MidY + _size * .10f + (x - _bounds.MidX) * Slope;

    /// <summary>The upper half, and the lower one that slips along the cut.</summary>
    private SKPath[] Cut(SKPath letters)
    {
        float left = _bounds.Left - 99, right = _bounds.Right + 99, top = _bounds.Top - 99, bottom = _bounds.Bottom + 99;
        using var above = Polygon(left, top, right, top, right, CutAt(right) - Gap, left, CutAt(left) - Gap);
        using var below = Polygon(left, CutAt(left) + Gap, right, CutAt(right) + Gap, right, bottom, left, bottom);
        using var lower = letters.Op(below, SKPathOp.Intersect);
        var slipped = new SKPath();
        float slip = _size * .055f;
        lower.Transform(SKMatrix.CreateTranslation(-slip, -slip * Slope), slipped);
        return [letters.Op(above, SKPathOp.Intersect), slipped];
    }

    /// <summary>A thick rim and a solid shadow down to the right.</summary>
    private void DrawInk(SKPath part)
    {
        using var ink = Line(Colour("night"), _edge);
        ink.StrokeMiter = 2.5f;
        for (int i = 0; i <= 6; i++)
        {
            _canvas.Save();
            _canvas.Translate(i * _edge * .07f, i * _edge * .10f);
            _canvas.DrawPath(part, ink);
            _canvas.Restore();
        }
    }

    /// <summary>A bright ground and flat darker bands with torn upper edges.</summary>
    private void DrawColour(SKPath part)
    {
        using var rim = Line(_heat[3], _edge * .42f);
        rim.StrokeMiter = 2.5f;
        _canvas.DrawPath(part, rim);
        _canvas.Save();
        _canvas.ClipPath(part, SKClipOperation.Intersect, true);
        _canvas.DrawColor(_heat[0]);
        for (int band = 1; band < 3; band++) _canvas.Draw(Band(band, _bounds.Top + _bounds.Height * (band == 1 ? .46f : .76f)),
            Fill(_heat[band]));
        _canvas.Restore();
    }

    private SKPath Band(int band, float top)
    {
        List<SKPoint> points = [];
        for (float x = _bounds.Left - 40; x < _bounds.Right + 40; x += _size * .09f)
        {
            int tooth = (int)(x / _size * 11) + band * 40;
            float edge = top + Slope * (x - _bounds.MidX);
            points.Add(new(x, edge + _size * .05f * Scatter(tooth)));
            points.Add(new(x + _size * .05f, edge - _size * .07f * Scatter(tooth + 7)));
        }
        return Polygon([.. points, new(_bounds.Right + 50, _bounds.Bottom + 30), new(_bounds.Left - 50, _bounds.Bottom + 30)]);
    }

    private void DrawFlash()
    {
        float left = _bounds.Left - _size * .55f, right = _bounds.Right + _size * .55f, middle = _bounds.MidX;
        _canvas.Draw(Polygon(left, CutAt(left), middle, CutAt(middle) - Gap * .9f, right, CutAt(right), middle, CutAt(middle) + Gap * .9f),
            Fill(Colour("white")));
    }
}
