using System.IO.Compression;
using System.Text;
using Yearlight.Platform.Assets;
using Yearlight.Platform.Drawing.Painting;

namespace Yearlight.Platform.Drawing;

/// <summary>A bundle file with a data file and white pictures, gone after the test.</summary>
internal sealed class SmallBundle : IDisposable
{
    private readonly string _path = Path.Combine(Path.GetTempPath(), $"{Guid.NewGuid()}{Bundle.Extension}");

    public SmallBundle(string index, string json, params string[] pictures)
    {
        using (ZipArchive zip = ZipFile.Open(_path, ZipArchiveMode.Create))
        {
            Add(zip, "manifest.json", $$"""[{"name":"{{index}}","type":"json","file":"i"},{{string.Join(',', pictures.Select(name =>
                $$"""{"name":"{{name}}","type":"picture","file":"p"}"""))}}]""");
            Add(zip, "i", json);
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
