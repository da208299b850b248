using Microsoft.Xna.Framework.Graphics;
using Yearlight.Platform.Assets;
using Yearlight.Platform.Drawing;

namespace Yearlight.Desktop.Ui;

/// <summary>Large pictures onto which letters are put side by side, row by row.</summary>
internal sealed class GlyphSheets(GraphicsDevice device)
{
    private const int Side = 1024, Gap = 1;

    private readonly List<Picture> _sheets = [];
    private uint[] _pixels = new uint[4096];
    private Texture2D? _texture;
    private (int X, int Y, int Height) _row;

    public (Picture Sheet, Area Part) Add(Shape shape)
    {
        if (_row.X + shape.Width + Gap > Side) _row = (0, _row.Y + _row.Height, 0);
        if (_texture == null || _row.Y + shape.Height + Gap > Side) Begin();
        Microsoft.Xna.Framework.Rectangle place = new(_row.X, _row.Y, shape.Width, shape.Height);
        _texture!.SetData(0, place, Whiten(shape), 0, shape.Cover.Length);
        _row = (_row.X + shape.Width + Gap, _row.Y, Math.Max(_row.Height, shape.Height + Gap));
        return (_sheets[^1], new Area(place.X, place.Y, place.Width, place.Height));
    }

    public void Clear()
    {
        foreach (Picture sheet in _sheets) sheet.Release();
        _sheets.Clear();
        _texture = null;
    }

    private void Begin()
    {
        _texture = new Texture2D(device, Side, Side, mipmap: false, SurfaceFormat.Color);
        _texture.SetData(new uint[Side * Side]);        // else old pictures show between the letters
        _sheets.Add(new Picture($"letters {_sheets.Count + 1}", static () => throw new InvalidOperationException("Letters are drawn, not read.")) { DeviceCopy = _texture });
        _row = default;
    }

    /// <summary>White with premultiplied cover.</summary>
    private uint[] Whiten(Shape shape)
    {
        if (_pixels.Length < shape.Cover.Length) _pixels = new uint[shape.Cover.Length];
        for (int i = 0; i < shape.Cover.Length; i++) _pixels[i] = shape.Cover[i] * 0x01010101u;
        return _pixels;
    }
}
