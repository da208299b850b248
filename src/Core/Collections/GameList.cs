namespace Yearlight.Core.Collections;

/// <summary>A list from which items marked during a walk are removed after it.</summary>
public sealed class GameList<T> : List<T>
{
    private readonly List<T> toRemoveList = [];

    /// <summary>Marks an item for <see cref="RemoveSetted"/>.</summary>
    public void SetRemove(T item) => toRemoveList.Add(item);

    /// <summary>Removes one equal element for each mark; the others keep their order.</summary>
    public void RemoveSetted()
    {
        foreach (T item in toRemoveList)
            Remove(item);
        toRemoveList.Clear();
    }
}
