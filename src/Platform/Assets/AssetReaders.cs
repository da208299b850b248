namespace Yearlight.Platform.Assets;

/// <summary>How the files of bundles become objects. The game adds a reader for its data records.</summary>
public static class AssetReaders
{
    /// <summary>Makes a record of any type from JSON bytes; the name is for error texts.</summary>
    public static Func<Type, string, byte[], object>? Record { get; set; }

    internal static object Read(AssetEntry entry, Type type, Func<byte[]> read, Func<IReadOnlyList<SoundClip>> takes)
    {
        if (type.IsAssignableFrom(TypeOf(entry)))
            return entry.Type switch
            {
                "picture" => new Picture(entry.Name, read),
                "sound" => new SoundClip(entry.Name, read, isMusic: false, takes),
                "music" => new SoundClip(entry.Name, read, isMusic: true),
                "font" => new FontFile(entry.Name, read),
                _ => new TextAsset(entry.Name, read()),
            };
        return Record?.Invoke(type, entry.Name, read())
            ?? throw new InvalidOperationException($"Nothing reads \"{entry.Name}\" as {type.Name}.");
    }

    /// <summary>The type that an entry has by itself; data files can also be read as records.</summary>
    internal static Type TypeOf(AssetEntry entry) => entry.Type switch
    {
        "picture" => typeof(Picture),
        "sound" or "music" => typeof(SoundClip),
        "font" => typeof(FontFile),
        _ => typeof(TextAsset),
    };

    internal static bool CanRead(AssetEntry entry, Type type) =>
        type.IsAssignableFrom(TypeOf(entry)) || (TypeOf(entry) == typeof(TextAsset) && !typeof(Delegate).IsAssignableFrom(type) && !IsBuiltIn(type));

    private static bool IsBuiltIn(Type type) =>
        type == typeof(Picture) || type == typeof(SoundClip) || type == typeof(FontFile);
}
