using System.Numerics;
using Yearlight.Platform.Assets;

namespace Yearlight.Platform.Drawing.Painting;

/// <summary>Takes rectangles of pictures in drawing order and keeps them as corners and runs, ready for a device.</summary>
public sealed class Brush
{
    private readonly List<Run> _runs = [];
    private Vertex[] _vertices = new Vertex[4096];
    private int _quads;

    public IReadOnlyList<Run> Runs => _runs;

    public int QuadCount => _quads;

    public Span<Vertex> Vertices => _vertices.AsSpan(0, _quads * 4);

    /// <summary>The array behind <see cref="Vertices"/>, for devices that want one.</summary>
    public Vertex[] Buffer => _vertices;

    /// <summary>What is looked at; parallax and floors depend on it.</summary>
    public View View { get; set; }

    /// <summary>From the painted object's space into the world.</summary>
    public Matrix3x2 Place { get; set; } = Matrix3x2.Identity;

    /// <summary>Multiplies everything that is drawn.</summary>
    public Colour Colour { get; set; } = Colour.White;

    public Material? Material { get; set; }

    public void Clear()
    {
        _runs.Clear();
        _quads = 0;
    }

    /// <summary>Draws a part of a picture into a rectangle of the object's space, y up.</summary>
    /// <param name="adds">Adds light instead of covering.</param>
    public void Draw(Picture picture, in Area part, in Area to, in Colour colour, bool adds = false) =>
        Draw(picture, part, to, (Colour * colour).Pack(adds));

    /// <summary>The same with a packed colour, for many rectangles in one.</summary>
    public void Draw(Picture picture, in Area part, in Area to, uint packed)
    {
        if (packed == 0) return;
        Matrix3x2 place = Place;
        var corner = Vector2.Transform(new Vector2(to.X, to.Top), place);
        var across = new Vector2(place.M11, place.M12) * to.Width;
        var down = new Vector2(place.M21, place.M22) * -to.Height;
        Span<Vertex> at = Add(picture);
        Set(ref at[0], corner, packed, part.X, part.Y);
        Set(ref at[1], corner + across, packed, part.Right, part.Y);
        Set(ref at[2], corner + down, packed, part.X, part.Top);
        Set(ref at[3], corner + across + down, packed, part.Right, part.Top);
    }

    /// <summary>Draws all pieces of a drawing about its pivot.</summary>
    /// <param name="pixel">How large a pixel of the sheet becomes.</param>
    public void Draw(Picture sheet, ReadOnlySpan<Patch> drawing, Vector2 pixel, uint packed)
    {
        foreach (ref readonly Patch patch in drawing)
        {
            Vector2 size = new Vector2(patch.Part.Width, patch.Part.Height) * pixel;
            Draw(sheet, patch.Part, new Area(patch.Left * pixel.X, -patch.Top * pixel.Y - size.Y, size.X, size.Y), packed);
        }
    }

    /// <summary>Room for four free corners: upper left, upper right, lower left, lower right. The caller fills it at once.</summary>
    public Span<Vertex> Add(Picture picture)
    {
        if ((_quads + 1) * 4 > _vertices.Length) Array.Resize(ref _vertices, _vertices.Length * 2);
        Extend(picture);
        return _vertices.AsSpan(_quads++ * 4, 4);
    }

    private static void Set(ref Vertex vertex, Vector2 place, uint colour, float x, float y)
    {
        vertex.Place = new Vector3(place, 0);
        vertex.Colour = colour;
        vertex.Texel = new Vector2(x, y);
    }

    private void Extend(Picture picture)
    {
        if (_runs.Count > 0 && _runs[^1] is var last && last.Picture == picture && last.Material == Material)
            _runs[^1] = last with { Count = last.Count + 1 };
        else
            _runs.Add(new Run(picture, Material, _quads, 1));
    }
}
