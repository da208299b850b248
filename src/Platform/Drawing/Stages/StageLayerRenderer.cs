using Yearlight.Platform.Assets;
using Yearlight.Platform.Drawing.Painting;

namespace Yearlight.Platform.Drawing.Stages;

/// <summary>
/// Shows a painted layer. Its place follows from the camera alone: whoever moves the object for parallax
/// changes nothing, so that layers and floor always fit together.
/// </summary>
public sealed class StageLayerRenderer : StageRenderer
{
    /// <summary>In seconds: what stirs a stage is felt at once, lasts for a while and fades.</summary>
    private const float Rise = 0.15f, Lasts = 2.8f, Fade = 1.2f;

    private float _stirredAt, _calmAt;

    public StageLayerRenderer(StageLayer layer)
    {
        Layer = layer;
        SortingLayer = layer.Depth > 1 ? SortingLayers.StageFront : SortingLayers.StageBack;
    }

    public StageLayer Layer { get; }

    public override IEnumerable<Picture> Pictures => Layer.Pictures;

    private float Stirred => Math.Clamp(Math.Min((Time - _stirredAt) / Rise, (_calmAt - Time) / Fade), 0, 1);

    /// <summary>Something great has happened: people jump, and what hangs swings wider.</summary>
    public void Stir()
    {
        if (Stirred == 0) _stirredAt = Time;
        _calmAt = Time + Lasts;
    }

    protected internal override void Paint(Brush brush) => Layer.Paint(brush, Time, Stirred);
}
