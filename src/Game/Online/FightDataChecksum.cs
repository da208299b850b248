using System.Security.Cryptography;
using Yearlight.Engine.Assets;

namespace Yearlight.Online;

/// <summary>Two machines compute the same fight only from the same data. This tells them before they try.</summary>
internal static class FightDataChecksum
{
    private const string GameData = "gamedata";
    private const int Letters = 16;

    /// <summary>What decides a fight. Pictures, sounds and the computer opponent may differ.</summary>
    private static readonly string[] OfGame = ["GameConfigModel", "effectDefine", "effects"], OfFightersAndStages = ["definition", "clips", "events", "map"];

    /// <summary>The same text wherever the data is the same; nothing without data.</summary>
    public static string? Text => field ??= Compute();

    private static string? Compute()
    {
        string folder = ResUtils.getPackageABFloder();
        if (!Directory.Exists(folder)) return null;
        using var sum = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (string name in Directory.GetFiles(folder, "*" + Bundle.Extension).Select(Path.GetFileNameWithoutExtension).OfType<string>().Order(StringComparer.Ordinal))
        {
            foreach (string part in name == GameData ? OfGame : OfFightersAndStages)
                if (Bundles.Find(name)?.Get<TextAsset>(part) is { } text) sum.AppendData(text.Bytes.Span);
        }
        return Convert.ToHexStringLower(sum.GetHashAndReset())[..Letters];
    }
}
