using System.IO.Compression;
using System.Text.Json;
using Yearlight.Engine.Assets;
using Yearlight.Platform;
using Yearlight.Platform.Headless;
using Yearlight.Player;

namespace Yearlight.Engine;

/// <summary>A game without window whose bundles and data lie in a folder of their own; it notes down the log.</summary>
public sealed class EngineFixture : IDisposable
{
    private readonly SynchronizationContext? _context = SynchronizationContext.Current;

    public EngineFixture()
    {
        ResourceManager.Reset();
        ResUtils.SetPackFloder(Folder);
        GameAssets.Install();
        PlayerServices.Install(Game.Host);
        Log.Written += Write;
    }

    public HeadlessGame Game { get; } = new();

    public string Folder { get; } = Directory.CreateTempSubdirectory("yearlight").FullName;

    public List<string> Lines { get; } = [];

    /// <summary>Packs a bundle of texts.</summary>
    public void Pack(string bundle, params (string Name, string Text)[] files)
    {
        using ZipArchive zip = ZipFile.Open(ResUtils.getABUrl(bundle), ZipArchiveMode.Create);
        Add(zip, "manifest.json", JsonSerializer.Serialize(files.Select(file => new { name = file.Name, type = "data", file = file.Name })));
        foreach ((string name, string text) in files) Add(zip, name, text);
    }

    public void Dispose()
    {
        Log.Written -= Write;
        SynchronizationContext.SetSynchronizationContext(_context);
        Game.Dispose();
        ResourceManager.Reset();
        AssetIds.Clear();
        ResUtils.SetPackFloder(null);
        Directory.Delete(Folder, recursive: true);
    }

    private static void Add(ZipArchive zip, string name, string text)
    {
        using var writer = new StreamWriter(zip.CreateEntry(name).Open());
        writer.Write(text);
    }

    private void Write(LogLevel level, string text)
    {
        lock (Lines) Lines.Add(text);
    }
}
