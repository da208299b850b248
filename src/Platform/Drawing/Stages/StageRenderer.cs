namespace Yearlight.Platform.Drawing.Stages;

/// <summary>Something of a stage that moves by itself and never ends.</summary>
public abstract class StageRenderer : TimedRenderer
{
    public override float Duration => float.PositiveInfinity;
}
