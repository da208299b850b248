namespace Yearlight.Core.Collections;

/// <summary>A small record that is used again instead of being made anew.</summary>
public interface ISimplePoolObject
{
    /// <summary>Clears the record; called when it goes back, not when it is taken.</summary>
    void Reset();
}
