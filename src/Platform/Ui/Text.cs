using System.Numerics;
using Yearlight.Platform.Drawing;

namespace Yearlight.Platform.Ui;

/// <summary>
/// Text in a style of the theme. Without a size it stands at its place: beginning there, about it or ending there.
/// With a width it breaks its lines there.
/// </summary>
public class Text : UiNode
{
    /// <summary>Letters that would be drawn smaller than this part of their size could not be read.</summary>
    private const float Smallest = 0.5f;

    private readonly TextLayout _layout = new();
    private string _content;
    private TextStyle _style;
    private (float Room, float Line) _builtWidth = (-1, 0);
    private IGlyphs? _builtWith;
    private float _drawnScale;
    private float _lastScale;

    /// <param name="align">0 begins at the place, 0.5 has its middle there, 1 ends there.</param>
    public Text(string content = "", string style = "body", string colour = "bone", float align = 0)
    {
        _content = content;
        _style = Theme.Current.Text(style);
        Colour = Theme.Current.Colour(colour);
        Align = align;
    }

    public string Content
    {
        get => _content;
        set
        {
            if (_content == value) return;
            _content = value;
            _builtWith = null;
        }
    }

    public TextStyle Style
    {
        get => _style;
        set
        {
            _style = value;
            _builtWith = null;
        }
    }

    public Colour Colour { get; set; }

    /// <summary>Across the rectangle, or about the place: 0 left, 1 right.</summary>
    public float Align { get; set; }

    /// <summary>1 top, 0.5 middle, 0 bottom.</summary>
    public float UpAlign { get; set; } = 0.5f;

    /// <summary>A rim behind the letters; none by default.</summary>
    public Colour? Rim { get; set; }

    /// <summary>Room between the middles of two lines, for a font of size 1.</summary>
    public float LineHeight { get; set; } = 1.4f;

    /// <summary>Units added between letters.</summary>
    public float Track { get; set; }

    /// <summary>A line that would be wider is drawn smaller, down to half, and then ends in dots; 0 never.</summary>
    public float MaxWidth { get; set; }

    /// <summary>Reads colour tags: "&lt;color=lamp&gt;lit&lt;/color&gt;".</summary>
    public bool IsRich { get; init; }

    /// <summary>So many first letters have a colour of their own. Unlike a tag, this is safe for words that others wrote.</summary>
    public (int Letters, Colour Colour) Lead { get; set; }

    /// <summary>What the text takes at its present size.</summary>
    public Vector2 TextSize
    {
        get
        {
            Build();
            return new Vector2(_layout.Width, _layout.Lines.Count * LineHeight) * FontSize;
        }
    }

    private float FontSize => MaxWidth > 0 && _layout.Width * _style.Size > MaxWidth ? MaxWidth / _layout.Width : _style.Size;

    /// <summary>How far the first letters of a single line reach.</summary>
    /// <param name="characters">Places of the content, not letters: some letters take two.</param>
    internal float WidthBefore(int characters)
    {
        Build();
        int letters = characters;
        for (int i = 1; i < characters; i++)
            if (char.IsLowSurrogate(_content[i])) letters--;
        float width = letters < _layout.Letters.Count ? _layout.Letters[letters].X : _layout.Width;
        return width * FontSize;
    }

    /// <summary>Draws a rim in a colour of the theme behind the letters.</summary>
    public Text Rimmed(string colour = "night")
    {
        Rim = Theme.Current.Colour(colour);
        return this;
    }

    protected internal override bool Covers(Vector2 place)
    {
        if (Size != Vector2.Zero) return base.Covers(place);
        Vector2 inside = FromCanvas(place), size = TextSize;
        return inside.X >= -size.X * Align && inside.X < size.X * (1 - Align) && MathF.Abs(inside.Y) < size.Y / 2;
    }

    protected override void Paint(UiPainter painter)
    {
        if (_content.Length == 0) return;
        Build();
        Matrix3x2 place = painter.Place;
        bool mirrored = place.GetDeterminant() < 0;
        if (mirrored) painter.Place = Matrix3x2.CreateScale(-1, 1) * place;
        Lettering lettering = new(painter, _style.Font, FontSize, ScaleFor(painter));
        if (Rim is { } rim) PaintLines(lettering, mirrored, rim, MathF.Max(3, FontSize * 0.16f) / 2);
        PaintLines(lettering, mirrored, null, 0);
        painter.Place = place;
    }

    private void PaintLines(Lettering lettering, bool mirrored, Colour? rim, float reach)
    {
        float size = FontSize, height = LineHeight * size, align = mirrored ? 1 - Align : Align;
        Vector2 corner = Corner, room = Size;
        float at = (mirrored ? -corner.X - room.X : corner.X) + room.X * align;
        float middle = corner.Y + room.Y * UpAlign + _layout.Lines.Count * height * (1 - UpAlign) - height / 2;
        for (int row = 0; row < _layout.Lines.Count; row++)
        {
            TextLayout.Line line = _layout.Lines[row];
            float start = at - line.Width * size * align;
            for (int i = line.First; i < line.First + line.Count; i++)
            {
                TextLayout.Letter letter = _layout.Letters[i];
                Vector2 pen = new(start + letter.X * size, middle - _style.BaseLine * size);
                lettering.Paint(letter.Code, pen, rim ?? letter.Colour ?? (i < Lead.Letters ? Lead.Colour : Colour), reach);
            }
            middle -= height;
        }
    }

    /// <summary>
    /// Letters are drawn for the size at which they rest. While something grows or shrinks, those of its rest are stretched.
    /// </summary>
    private float ScaleFor(UiPainter painter)
    {
        float scale = painter.Density * new Vector2(painter.Place.M21, painter.Place.M22).Length();
        if (MathF.Abs(scale - _lastScale) < 0.001f * scale) _drawnScale = scale;
        else if (_drawnScale == 0) _drawnScale = painter.Density;
        _lastScale = scale;
        return _drawnScale;
    }

    private void Build()
    {
        if (_builtWith == Theme.Glyphs && _builtWidth == (Size.X, MaxWidth)) return;
        (_builtWith, _builtWidth) = (Theme.Glyphs, (Size.X, MaxWidth));
        _layout.Build(_content, _style.Font, Size.X / _style.Size, Track / _style.Size, IsRich);
        if (MaxWidth > 0) _layout.Cut(_style.Font, MaxWidth / (_style.Size * Smallest));
    }
}
