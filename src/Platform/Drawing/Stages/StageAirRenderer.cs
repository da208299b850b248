using System.Numerics;
using Yearlight.Platform.Drawing.Painting;

namespace Yearlight.Platform.Drawing.Stages;

/// <summary>What flies in the air of a stage. Every grain's place is a formula of the time, so nothing is stored.</summary>
public sealed class StageAirRenderer : StageRenderer
{
    private readonly AirParticles _air;
    private readonly Area _shape;
    private readonly bool _turns;

    public StageAirRenderer(AirParticles air)
    {
        _air = air;
        SortingLayer = air.Depth < 1 ? SortingLayers.StageBack : SortingLayers.StageFront;
        _turns = air.Kind is "leaf" or "petal" or "feather";
        _shape = air.Kind switch
        {
            "rain" => Shapes.Shard,
            "feather" => Shapes.Feather,
            "leaf" or "petal" => Shapes.Leaf,
            _ => air.Adds ? Shapes.Ember : Shapes.Disc,
        };
    }

    protected internal override void Paint(Brush brush)
    {
        View view = brush.View;
        float span = view.HalfSize.X * 2 + 2, height = _air.Heights.To - _air.Heights.From;
        float lift = view.Rise * (1 - _air.Depth);
        for (int i = 0; i < _air.Count; i++)
        {
            float a = Chance.Of(i, 5), b = Chance.Of(i, 6), c = Chance.Of(i, 7), d = Chance.Of(i, 8);
            float x = a * span + _air.Speed.X * Time * (0.7f + 0.6f * c) - view.Middle.X * _air.Depth
                + MathF.Sin(Time * 2 + d * 9) * _air.Sway;
            float y = b * height + _air.Speed.Y * Time * (0.7f + 0.6f * d);
            var place = new Vector2(view.Middle.X + Wrap(x, span) - span / 2, Wrap(y, height) + _air.Heights.From + lift);
            float size = float.Lerp(_air.Size.From, _air.Size.To, c * c);
            brush.Place = Pose(size, a, b, c) * Matrix3x2.CreateTranslation(place);
            brush.Draw(Shapes.Sheet, _shape, new Area(-1, -1, 2, 2), _air.Colour.WithAlpha(0.55f + 0.45f * d), _air.Adds);
        }
    }

    private Matrix3x2 Pose(float size, float a, float b, float c)
    {
        if (_air.Kind == "rain")
            return Matrix3x2.CreateScale(size / 2, 0.03f + size * 0.045f) * Matrix3x2.CreateRotation(MathF.Atan2(_air.Speed.Y, _air.Speed.X));
        if (!_turns) return Matrix3x2.CreateScale(_air.Adds ? size * Shapes.EmberReach : size);
        float flutter = 0.25f + 0.5f * MathF.Abs(MathF.Sin(Time * 3 + c * 7));
        return Matrix3x2.CreateScale(size, size * flutter) * Matrix3x2.CreateRotation(-a * MathF.Tau - Time * (b - 0.5f) * 1.57f);
    }

    private static float Wrap(float value, float span) => value - MathF.Floor(value / span) * span;
}
