using Yearlight.Platform.Assets;
using Yearlight.Platform.Objects;

namespace Yearlight.Platform.Drawing.Stages;

/// <summary>Everything that a stage shows: painted layers from far to near, moving parts, what flies in its air, and its light.</summary>
public sealed class StageSheet
{
    private StageSheet(StageIndex index, Bundle bundle)
    {
        Id = index.Id;
        Light = index.Light;
        Layers = Array.ConvertAll(index.Layers, layer => new StageLayer(layer, index, bundle));
        Air = index.Particles;
    }

    public string Id { get; }

    public StageLight Light { get; }

    /// <summary>From far to near.</summary>
    public IReadOnlyList<StageLayer> Layers { get; }

    public IReadOnlyList<AirParticles> Air { get; }

    public static StageSheet Load(Bundle bundle) => new(DrawingData.Need<StageIndex>(bundle, "stage"), bundle);

    /// <summary>An object for each layer, and one for each kind of particles.</summary>
    public IEnumerable<SceneObject> Build()
    {
        for (int i = 0; i < Layers.Count; i++)
            yield return At(Layers[i].Name, Layers[i].Depth, new StageLayerRenderer(Layers[i]) { SortingOrder = i });
        foreach (AirParticles air in Air)
            yield return At(air.Kind, air.Depth, new StageAirRenderer(air) { SortingOrder = Layers.Count });
    }

    /// <summary>Far objects have a larger z: 50 at the sky, 0 on the fighters' plane.</summary>
    private static SceneObject At(string name, float depth, SceneRenderer renderer)
    {
        var layer = new SceneObject(name, renderer);
        layer.Transform.LocalPosition = new(0, 0, 50 * (1 - depth));
        return layer;
    }
}
