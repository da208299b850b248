using Yearlight.Platform.Assets;
using Yearlight.Platform.Drawing.Painting;

namespace Yearlight.Platform.Drawing.Stages;

/// <summary>
/// Shows a painted layer. Its place follows from the camera alone: whoever moves the object for parallax
/// changes nothing, so that layers and floor always fit together.
/// </summary>
public sealed class StageLayerRenderer : StageRenderer
{
    public StageLayerRenderer(StageLayer layer)
    {
        Layer = layer;
        SortingLayer = layer.Depth > 1 ? SortingLayers.StageFront : SortingLayers.StageBack;
    }

    public StageLayer Layer { get; }

    public override IEnumerable<Picture> Pictures => Layer.Pictures;

    protected internal override void Paint(Brush brush) => Layer.Paint(brush, Time);
}
