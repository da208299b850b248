using System.Runtime.InteropServices;
using System.Security.Cryptography;
using Yearlight.Engine.Assets;

namespace Yearlight.Online;

/// <summary>Two machines compute the same fight only from the same data. This tells them before they try.</summary>
internal static class FightDataChecksum
{
    private const string GameData = "gamedata";
    private const int Letters = 16;

    /// <summary>What decides a fight. Pictures, sounds and the computer opponent may differ.</summary>
    private static readonly string[] OfGame = ["GameConfigModel", "effectDefine", "effects", "presets"], OfFightersAndStages = ["definition", "clips", "events", "map"];

    /// <summary>The same text wherever the data is the same; nothing without data.</summary>
    public static string? Text => field ??= Compute();

    private static string? Compute()
    {
        string folder = ResUtils.getPackageABFloder();
        if (!Directory.Exists(folder)) return null;
        using var sum = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (string name in Directory.GetFiles(folder, "*" + Bundle.Extension).Select(static path => Path.GetFileNameWithoutExtension(path)).Order(StringComparer.Ordinal))
            sum.AppendData(MemoryMarshal.AsBytes<uint>(Bundles.Find(name)?.Checksums(name == GameData ? OfGame : OfFightersAndStages)));
        return Convert.ToHexStringLower(sum.GetHashAndReset())[..Letters];
    }
}
