using Yearlight.Platform.Drawing.Painting;

namespace Yearlight.Battle.Templates;

/// <summary>A full-screen picture in a few frames, behind the fighters and before the stage.</summary>
internal sealed class BackdropRenderer : TimedRenderer
{
    private readonly Picture[] _frames;
    private readonly float _rate;

    public BackdropRenderer(Picture[] frames, float rate)
    {
        (_frames, _rate) = (frames, rate);
        Loops = true;
        IsLit = false;
        SortingLayer = SortingLayers.EffectBackground;
    }

    public override float Duration => _frames.Length / _rate;

    /// <summary>It fills the picture of whatever camera looks, also while that one moves or zooms.</summary>
    protected override void Paint(Brush brush)
    {
        Picture frame = _frames[(int)(Time * _rate) % _frames.Length];
        Platform.Drawing.Painting.View view = brush.View;
        brush.Place = Matrix3x2.CreateTranslation(view.Middle);
        brush.Draw(frame, new Area(0, 0, frame.Width, frame.Height), new Area(-view.HalfSize.X, -view.HalfSize.Y, 2 * view.HalfSize.X, 2 * view.HalfSize.Y), Colour.White);
    }
}
