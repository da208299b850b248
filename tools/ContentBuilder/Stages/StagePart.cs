using Yearlight.ContentBuilder.Drawing;

namespace Yearlight.ContentBuilder.Stages;

/// <summary>A small picture that moves with a layer and in front of it.</summary>
/// <param name="Canvas">Its pivot is at 0, 0. Several frames lie side by side.</param>
/// <param name="Rate">Frames per second.</param>
/// <param name="Amount">Degrees of a swing, units of a drift, strength of a flicker.</param>
/// <param name="Period">Seconds of one turn of the motion.</param>
/// <param name="Phase">Where in it the part begins, from 0 to 1.</param>
/// <param name="Adds">Added to what lies behind, as light.</param>
public sealed record StagePart(
    string Layer, string Picture, UnitCanvas Canvas, float X, float Y, int Frames = 1, float Rate = 0,
    Motion Motion = Motion.Strip, float Amount = 0, float Period = 1, float Phase = 0,
    bool Adds = false, float Scale = 1, bool Mirrored = false);
