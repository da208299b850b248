using Yearlight.Platform.Drawing.Painting;

namespace Yearlight.Battle.Templates;

/// <summary>A full-screen picture in a few frames, behind the fighters and before the stage.</summary>
internal sealed class BackdropRenderer : TimedRenderer
{
    /// <summary>A little larger than the view, so that a shaking picture shows no edge.</summary>
    private const float Margin = 1.05f;

    private readonly Picture[] _frames;
    private readonly float _rate;

    public BackdropRenderer(Picture[] frames, float rate)
    {
        (_frames, _rate) = (frames, rate);
        foreach (Picture frame in frames) frame.IsFlat = true;
        Loops = true;
        IsLit = false;
        SortingLayer = SortingLayers.EffectBackground;
    }

    public override float Duration => _frames.Length / _rate;

    public override IEnumerable<Picture> Pictures => _frames;

    /// <summary>It fills the picture of whatever camera looks, also while that one moves or zooms.</summary>
    protected override void Paint(Brush brush)
    {
        Picture frame = _frames[(int)(Time * _rate) % _frames.Length];
        Platform.Drawing.Painting.View view = brush.View;
        brush.Place = Matrix3x2.CreateTranslation(view.Middle);
        Vector2 half = view.HalfSize * Margin;
        brush.Draw(frame, new Area(0, 0, frame.Width, frame.Height), new Area(-half.X, -half.Y, 2 * half.X, 2 * half.Y), Colour.White);
    }
}
