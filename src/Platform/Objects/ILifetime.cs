namespace Yearlight.Platform.Objects;

/// <summary>Something that ends, and takes what it owns with it.</summary>
public interface ILifetime
{
    /// <summary>False from the call that destroyed it.</summary>
    bool Exists { get; }
}
