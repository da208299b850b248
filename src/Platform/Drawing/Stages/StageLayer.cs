using System.Numerics;
using Yearlight.Platform.Assets;
using Yearlight.Platform.Drawing.Painting;

namespace Yearlight.Platform.Drawing.Stages;

/// <summary>One painted plane of a stage, with the parts that move on it.</summary>
public sealed class StageLayer
{
    /// <summary>How wide a view is filled by planes further away than this depth, and how high one above the horizon.</summary>
    private const float PaintedWidth = 19, PaintedHeight = 7.3f, FarDepth = 0.3f;

    private readonly Picture _picture;
    private readonly Patch[] _patches;
    private readonly Vector2 _pixel;
    private readonly Matrix3x2 _corner;
    private readonly StagePart[] _parts;
    private readonly float _horizon;

    internal StageLayer(StageIndex.Layer layer, StageIndex stage, Bundle bundle)
    {
        (Name, Depth, IsFloor, _horizon) = (layer.Name, layer.Depth, layer.IsFloor, stage.Horizon);
        _picture = PictureOf(bundle, layer.Picture);
        _patches = Patch.Read(layer.Patches);
        _pixel = new Vector2(layer.Width / layer.Size[0], layer.Height / layer.Size[1]);
        _corner = Matrix3x2.CreateTranslation(layer.X, layer.Y + layer.Height);
        _parts = [.. stage.Parts.Where(part => part.Layer == layer.Name).Select(part => new StagePart(part, PictureOf(bundle, part.Picture)))];
    }

    public string Name { get; }

    /// <summary>How far it follows the world: 0 never, 1 is the fighters' plane, above 1 lies before them.</summary>
    public float Depth { get; }

    /// <summary>A level plane from the horizon to the viewer.</summary>
    public bool IsFloor { get; }

    internal IEnumerable<Picture> Pictures => [_picture, .. _parts.Select(part => part.Picture)];

    internal void Paint(Brush brush, float time, float stir)
    {
        Matrix3x2 place = IsFloor ? FloorSeenFrom(brush.View) : Parallax(brush.View);
        brush.Place = _corner * place;
        brush.Draw(_picture, _patches, _pixel, brush.Colour.Pack());
        foreach (StagePart part in _parts) part.Paint(brush, place, time, stir);
    }

    /// <summary>Far planes go along with the camera. In a wide view they shrink less than the fighters, as if it stepped back.</summary>
    private Matrix3x2 Parallax(in View view)
    {
        float width = 2 * view.HalfSize.X, height = view.HalfSize.Y * (1 + View.FloorLine) - _horizon;
        float excess = MathF.Max(0, MathF.Max(width / PaintedWidth, height / PaintedHeight) - 1);
        float scale = 1 + excess * MathF.Max(0, 1 - Depth / FarDepth), depth = Depth * scale;
        return new(scale, 0, 0, scale, view.Middle.X * (1 - depth), _horizon * (1 - scale) + view.Rise * (1 - depth));
    }

    /// <summary>Every height of the picture lies at a depth of its own, so moving the camera shears it: exact perspective.</summary>
    private Matrix3x2 FloorSeenFrom(in View view) => new(1, 0, view.Middle.X / _horizon, 1 + view.Rise / _horizon, 0, 0);

    private static Picture PictureOf(Bundle bundle, string file) => DrawingData.NeedPicture(bundle, Path.GetFileNameWithoutExtension(file));
}
