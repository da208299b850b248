using System.Runtime.CompilerServices;
using System.Security.Cryptography;
using System.Text;

namespace Yearlight.ContentBuilder.Packing;

/// <summary>
/// Keys that change when the code which draws something changes. They are made from the source files; a tool that was moved
/// away from its sources uses the version of the whole program.
/// </summary>
public static class SourceText
{
    private static readonly string Root = Path.GetDirectoryName(Path.GetDirectoryName(ThisFile()))!;

    /// <summary>A key of everything in some source folders and files.</summary>
    public static string Key(params string[] parts)
    {
        if (!Directory.Exists(Root)) return typeof(SourceText).Module.ModuleVersionId.ToString("N");
        var files = parts.Select(p => Path.Combine(Root, p))
            .SelectMany(p => Directory.Exists(p) ? Directory.GetFiles(p, "*.cs", SearchOption.AllDirectories)
                : [p]).Order(StringComparer.Ordinal);
        return Hash(files.Select(File.ReadAllText));
    }

    public static string Hash(params IEnumerable<string> texts)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var text in texts) hash.AppendData(Encoding.UTF8.GetBytes(text + "\0"));
        return Convert.ToHexString(hash.GetHashAndReset())[..24];
    }

    private static string ThisFile([CallerFilePath] string path = "") => path;
}
