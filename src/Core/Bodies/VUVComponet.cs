using Yearlight.Platform.Objects;

namespace Yearlight.Core.Bodies;

/// <summary>A component that the fight steps by itself, in its own order.</summary>
public abstract class VUVComponet : Component, IMGFComponet
{
    public virtual string Tag => Owner.Name;

    public virtual void Init() { }

    /// <summary>One logic frame.</summary>
    public virtual void Render() { }

    /// <summary>The end of the logic frame, after all collisions.</summary>
    public virtual void RenderAfter() { }
}
