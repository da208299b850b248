using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Yearlight.ContentBuilder.Drawing;

namespace Yearlight.ContentBuilder.Bundles;

/// <summary>
/// Assets that the game loads together, in one zip file. Its entry `manifest.json` names them in order, as
/// `[{"name", "type", "file"}]`. Equal assets give equal bytes.
/// </summary>
public sealed record Bundle(string Name, IReadOnlyList<Asset> Assets)
{
    public const string Ending = ".orvoweb";

    /// <summary>Changes when the file would.</summary>
    public string Key(byte[][] contents)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        for (int i = 0; i < contents.Length; i++)
        {
            hash.AppendData(Encoding.UTF8.GetBytes($"{Assets[i].Name}\0{Assets[i].Type}\0{Assets[i].File}\0{contents[i].Length}\0"));
            hash.AppendData(contents[i]);
        }
        return Convert.ToHexString(hash.GetHashAndReset())[..24];
    }

    public byte[][] Read() => Cores.Map(Assets, asset => asset.Content());

    /// <summary>Replaces the whole file at once, so that a running game never meets half of one.</summary>
    public void Write(string path, byte[][] contents)
    {
        if (Assets.GroupBy(a => (a.Name, a.Type)).FirstOrDefault(g => g.Count() > 1) is { } twice)
            throw new InvalidDataException($"bundle {Name}: two assets are called '{twice.Key.Name}'");
        string fresh = path + ".new";
        using (var archive = new ZipArchive(File.Create(fresh), ZipArchiveMode.Create))
        {
            var manifest = Assets.Select(a => new { name = a.Name, type = a.Type, file = a.File });
            Add(archive, "manifest.json", JsonSerializer.SerializeToUtf8Bytes(manifest), shrink: true);
            for (int i = 0; i < contents.Length; i++) Add(archive, Assets[i].File, contents[i], Assets[i].ShrinksWell);
        }
        File.Move(fresh, path, overwrite: true);
    }

    private static void Add(ZipArchive archive, string file, byte[] content, bool shrink)
    {
        var entry = archive.CreateEntry(file, shrink ? CompressionLevel.Optimal : CompressionLevel.NoCompression);
        entry.LastWriteTime = new(2026, 1, 1, 0, 0, 0, TimeSpan.Zero);
        using var stream = entry.Open();
        stream.Write(content);
    }
}
