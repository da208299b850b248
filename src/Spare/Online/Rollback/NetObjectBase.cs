using Yearlight.Engine.Assets;

namespace Yearlight.Spare.Online.Rollback;

/// <summary>An object that several machines know by the same number.</summary>
public class NetObjectBase
{
    public SceneObject? inst { get; private set; }

    public int networkID { get; set; }

    public uint clientId { get; set; }

    /// <summary>Puts the object into the world, once.</summary>
    /// <param name="path">The template's id.</param>
    public SceneObject? CreateInst(string path) =>
        inst ??= AssetIds.Find<Template>(path) is { } template ? template.Instantiate(GameHost.I.World) : null;

    public void DestroyInst()
    {
        inst?.Destroy();
        inst = null;
    }
}
