namespace Yearlight.Spare.Utils;

/// <summary>Names of objects.</summary>
public static class ExtensionMethods
{
    /// <summary>The name without the mark of a copy.</summary>
    public static string BaseName(this SceneObject? obj) => obj?.Name.Replace("(Clone)", "", StringComparison.Ordinal) ?? "";
}
