namespace Yearlight.Core.Collections;

/// <summary>Draws from things of which some are likelier.</summary>
public static class WeightedDraw
{
    /// <summary>Something without weight is never drawn; nothing comes when that is all there is.</summary>
    public static T? Pick<T>(IReadOnlyList<T> items, Func<T, double> weight) where T : class
    {
        double mark = ListUtils.Random.NextDouble() * items.Sum(weight);
        foreach (T item in items)
            if ((mark -= weight(item)) < 0) return item;
        return null;
    }
}
