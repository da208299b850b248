namespace Yearlight.Engine.Assets;

/// <summary>What a fight wants to have in memory before it starts: names by type, in the order in which they were put.</summary>
public sealed class CacheGameAssetsVO
{
    private readonly OrderedDictionary<Type, List<string>> _assetsDict = [];

    public void PutAssets<T>(params ReadOnlySpan<string> names) where T : class
    {
        if (!_assetsDict.TryGetValue(typeof(T), out List<string>? all)) _assetsDict[typeof(T)] = all = [];
        foreach (string name in names)
            if (!all.Contains(name)) all.Add(name);
    }

    public void PutAssetsMulti<T>(string[] names) where T : class => PutAssets<T>(names);

    public List<string> GetAssets<T>() => _assetsDict.GetValueOrDefault(typeof(T)) ?? [];

    public bool HasAssets<T>() => GetAssets<T>().Count > 0;

    public OrderedDictionary<Type, List<string>> getAllAssets() => _assetsDict;
}
