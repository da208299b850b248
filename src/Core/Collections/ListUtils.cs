namespace Yearlight.Core.Collections;

/// <summary>Random picks and unions for menus, set-up and presentation; a fight that two machines share draws from <c>Fix64Rand</c>.</summary>
public static class ListUtils
{
    /// <summary>Where the picks come from. A test puts a seeded source here.</summary>
    public static Random Random { get; set; } = Random.Shared;

    /// <summary>Any element that is not excepted, or the type's default when none is left.</summary>
    public static T? GetRandomInList<T>(IReadOnlyList<T>? list, IReadOnlyList<T>? excepts = null)
    {
        if (list is null or []) return default;

        int count = 0;
        for (int i = 0; i < list.Count; i++)
            if (!IsExcepted(list[i])) count++;
        int chosen = count > 1 ? Random.Next(count) : 0;
        for (int i = 0; i < list.Count; i++)
            if (!IsExcepted(list[i]) && chosen-- == 0) return list[i];
        return default;

        bool IsExcepted(T item) => excepts?.Contains(item) == true;
    }

    /// <summary>Several different elements in the order drawn, or the whole list when it has no more.</summary>
    public static List<T> GetRandomInListBatch<T>(IReadOnlyList<T>? list, int count)
    {
        if (list is null or []) return [];
        if (count >= list.Count) return [.. list];

        List<T> result = [];
        HashSet<int> drawn = [];
        while (result.Count < count)
        {
            int index = Random.Next(list.Count);
            if (drawn.Add(index)) result.Add(list[index]);
        }

        return result;
    }

    public static void RemoveNull<T>(List<T?>? list) where T : class => list?.RemoveAll(item => item is null);

    /// <summary>The distinct elements of the first list, then what the second one adds; without a second list, the first itself.</summary>
    public static List<T> UnionList<T>(List<T>? listA, List<T>? listB)
    {
        listA ??= [];
        return listB is null ? listA : [.. listA.Union(listB)];
    }

    /// <summary>As with lists, but nothing when either array is missing.</summary>
    public static List<T>? UnionList<T>(T[]? listA, T[]? listB) =>
        listA is null || listB is null ? null : [.. listA.Union(listB)];
}
