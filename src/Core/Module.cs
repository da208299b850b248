namespace Yearlight.Core;

/// <summary>Something that can be told to let go of what it holds.</summary>
public abstract class Module
{
    public virtual void Release() { }
}
