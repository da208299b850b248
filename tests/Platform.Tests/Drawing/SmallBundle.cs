using System.IO.Compression;
using System.Text;
using Yearlight.Platform.Assets;
using Yearlight.Platform.Drawing.Painting;

namespace Yearlight.Platform.Drawing;

/// <summary>A bundle file with a data file and white pictures, gone after the test.</summary>
internal sealed class SmallBundle : IDisposable
{
    private readonly string _path = Path.Combine(Path.GetTempPath(), $"{Guid.NewGuid()}{Bundle.Extension}");

    public SmallBundle(string index, string json, params string[] pictures) : this([(index, json)], pictures)
    {
    }

    public SmallBundle((string Name, string Json)[] texts, params string[] pictures)
    {
        using (ZipArchive zip = ZipFile.Open(_path, ZipArchiveMode.Create))
        {
            string[] assets = [.. texts.Select(text => $$"""{"name":"{{text.Name}}","type":"json","file":"{{text.Name}}"}"""),
                .. pictures.Select(name => $$"""{"name":"{{name}}","type":"picture","file":"p"}""")];
            Add(zip, "manifest.json", $"[{string.Join(',', assets)}]");
            foreach ((string name, string json) in texts) Add(zip, name, json);
            using Stream picture = zip.CreateEntry("p").Open();
            picture.Write(PngWriter.Write(8, 8, Enumerable.Repeat((byte)255, 8 * 8 * 4).ToArray()));
        }
        Bundle = Bundle.Open(_path);
    }

    public Bundle Bundle { get; }

    public void Dispose() => File.Delete(_path);

    private static void Add(ZipArchive zip, string file, string text)
    {
        using Stream entry = zip.CreateEntry(file).Open();
        entry.Write(Encoding.UTF8.GetBytes(text));
    }
}
