using Yearlight.Platform.Assets;
using Yearlight.Platform.Drawing.Painting;
using Yearlight.Platform.Objects;

namespace Yearlight.Platform.Drawing;

/// <summary>Something that a camera can see. It holds what is to be seen and knows no device.</summary>
public abstract class SceneRenderer : Component
{
    /// <summary>Multiplies the picture; its alpha fades it.</summary>
    public Colour Colour { get; set; } = Colour.White;

    /// <summary>None: drawn as it is.</summary>
    public Material? Material { get; set; }

    /// <summary>One of <see cref="SortingLayers"/>; higher ones lie in front.</summary>
    public int SortingLayer { get; set; } = SortingLayers.Fighter;

    /// <summary>Inside a sorting layer; higher ones lie in front, then nearer ones.</summary>
    public int SortingOrder { get; set; }

    /// <summary>Whether the fight's base light colours it.</summary>
    public bool IsLit { get; set; } = true;

    /// <summary>What has to be on the device before all of it can be seen.</summary>
    public virtual IEnumerable<Picture> Pictures => [];

    /// <summary>Lays its pictures down, in its own space.</summary>
    protected internal abstract void Paint(Brush brush);
}
