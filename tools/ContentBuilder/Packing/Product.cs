namespace Yearlight.ContentBuilder.Packing;

/// <summary>Some files that a game loads, and that are written together.</summary>
/// <param name="Folder">Where they go in the output; several products may share a folder.</param>
/// <param name="Key">Changes when the files have to be written again.</param>
public sealed record Product(string Name, string Folder, string Key, Action<string> Write)
{
    /// <summary>Nobody else writes there.</summary>
    public bool OwnsFolder => Name == Folder;
}
