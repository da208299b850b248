using System.Numerics;
using Yearlight.Platform.Assets;
using Yearlight.Platform.Drawing;

namespace Yearlight.Platform.Ui;

/// <summary>A picture, or a piece of the theme that stretches by its rules. Without either it shows nothing.</summary>
public class Image : UiNode
{
    private Piece? _piece;
    private Picture? _picture;

    public Image() { }

    /// <summary>A piece of the theme in its own size.</summary>
    public Image(string piece)
    {
        _piece = Theme.Current.Piece(piece);
        Size = _piece.Size;
    }

    public Image(Picture? picture, float width, float height)
    {
        _picture = picture;
        Size = new Vector2(width, height);
    }

    /// <summary>Setting one keeps the node's size.</summary>
    public Piece? Piece
    {
        get => _piece;
        set => (_piece, _picture) = (value, null);
    }

    public Picture? Picture
    {
        get => _picture ?? _piece?.Picture;
        set => (_piece, _picture) = (null, value);
    }

    /// <summary>All that the node may show, now or later.</summary>
    public virtual IEnumerable<Picture> Pictures => Picture is { } picture ? [picture] : [];

    public Colour Colour { get; set; } = Colour.White;

    public Material? Material { get; set; }

    /// <summary>Off: takes its place and the pointer, but is not seen.</summary>
    public bool IsShown { get; set; } = true;

    /// <summary>How much of the width is there, from the left end; a piece keeps its ends in shape.</summary>
    public float Part { get; set; } = 1;

    /// <summary>How a picture of other proportions lies in the rectangle.</summary>
    public Fit Fit { get; set; }

    /// <summary>Cuts the picture to a slab that leans by this length to the right.</summary>
    public float Lean { get; set; }

    public Image Show(string piece)
    {
        Piece = Theme.Current.Piece(piece);
        return this;
    }

    protected override void Paint(UiPainter painter)
    {
        if (!IsShown || Picture == null || Part <= 0) return;
        Vector2 corner = Corner, size = Size;
        Area to = new(corner.X, corner.Y, size.X * Part, size.Y);
        if (_picture != null) PaintPicture(painter, _picture, to);
        else if (_piece!.Stretches) new Slices(painter, _piece, Colour, Material).Paint(to);
        else PaintWhole(painter, _piece, to);
    }

    private void PaintPicture(UiPainter painter, Picture picture, Area to)
    {
        Area part = new(0, 0, picture.Width * Part, picture.Height);
        if (Fit != Fit.Stretch)
        {
            float across = to.Width / part.Width, up = to.Height / part.Height;
            float scale = Fit == Fit.Cover ? MathF.Max(across, up) : MathF.Min(across, up);
            Vector2 seen = new(MathF.Min(part.Width, to.Width / scale), MathF.Min(part.Height, to.Height / scale));
            part = new Area((part.Width - seen.X) / 2, (part.Height - seen.Y) / 2, seen.X, seen.Y);
            to = new Area(to.Middle.X - seen.X * scale / 2, to.Middle.Y - seen.Y * scale / 2, seen.X * scale, seen.Y * scale);
        }
        painter.Draw(picture, part, to, Lean, Colour, Material);
    }

    private void PaintWhole(UiPainter painter, Piece piece, in Area to)
    {
        Edges bleed = piece.Bleed;
        Vector2 scale = new(to.Width / (piece.Size.X * Part), to.Height / piece.Size.Y);
        Area all = Area.Between(to.X - bleed.Left * scale.X, to.Y - bleed.Bottom * scale.Y, to.Right + bleed.Right * scale.X * Part, to.Top + bleed.Top * scale.Y);
        Area part = new(0, 0, piece.Picture!.Width * Part, piece.Picture.Height);
        bool mirrored = piece.Upright && painter.Place.GetDeterminant() < 0;
        if (mirrored) part = new Area(part.Right, 0, -part.Width, part.Height);
        painter.Draw(piece.Picture, part, all, Colour, Material);
    }
}
