namespace Yearlight.Engine.Utils;

/// <summary>Puts whole object trees on a layer.</summary>
public static class LayerHelper
{
    public static void SetLayerRecursively(SceneObject? obj, int newLayer)
    {
        if (obj == null) return;
        obj.Layer = newLayer;
        foreach (SceneObject child in obj.Children) SetLayerRecursively(child, newLayer);
    }
}
