namespace Yearlight.Spare.Modules;

/// <summary>Something that an <see cref="ObjectPool"/> keeps for the next use.</summary>
public interface IRecycleAble
{
    /// <summary>How many to make at the start.</summary>
    int InitNum();

    /// <summary>Which queue of the pool it belongs to.</summary>
    string RecycleName();
}
