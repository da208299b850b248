using Yearlight.Core.Files;
using Yearlight.Core.Numerics;

namespace Yearlight.Core;

public sealed class FileTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("yearlight").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [InlineData("a/b/c.txt", "", "a/b", "c", "txt")]
    [InlineData(@"dir\name.tar.gz", "", "dir", "name.tar", "gz")]
    [InlineData("file:///x", "file:///", "", "file:///x", "")]
    [InlineData("jar:file:///a/b.txt", "jar:file:///", "jar:file:///a", "b", "txt")]
    public void A_path_comes_apart(string path, string head, string parent, string child, string ext)
    {
        Assert.Equal(head, PathUtils.SplitPath(path, out string foundParent, out string foundChild, out string foundExt));
        Assert.Equal((parent, child, ext), (foundParent, foundChild, foundExt));
    }

    [Fact]
    public void A_shorter_text_leaves_nothing_of_the_longer_one()
    {
        string file = $"{_folder}/new/note.txt";
        Assert.Equal((6, 2), (FileUtils.SaveFile(file, "longer"), FileUtils.SaveFile(file, "ok")));
        Assert.Equal("ok", FileUtils.ReadString(file));
        Assert.Equal((-1, -1, ""), (FileUtils.SaveFile(_folder, "a folder"), FileUtils.SaveFile("", "nowhere"), FileUtils.ReadString(file + "?")));
    }

    [Fact]
    public void Bytes_of_an_object_keep_its_numbers_and_types_and_pass_for_nothing_else()
    {
        Lamp[] row = [new Beacon { Place = new Fix64Vector2(0.1f, -3), Reach = Fix64.Half }, new Lamp()];
        byte[] bytes = FileUtils.SerializeToBinary(row)!;
        Lamp[] read = FileUtils.DeserializeWithBinary<Lamp[]>(bytes)!;
        Assert.Equal((row[0].Place, Fix64.Half), (read[0].Place, Assert.IsType<Beacon>(read[0]).Reach));
        Assert.IsType<Lamp>(read[1]);
        Assert.IsType<Beacon>(FileUtils.DeserializeWithBinary<Lamp>(FileUtils.SerializeToBinary(row[0])));
        Assert.Throws<InvalidCastException>(() => FileUtils.DeserializeWithBinary<Beacon>(FileUtils.SerializeToBinary(row[1])));
        Assert.All([bytes, [1, 2], "null"u8.ToArray()], static other => Assert.Throws<InvalidCastException>(() => FileUtils.DeserializeWithBinary<Lamp>(other)));
    }

    private class Lamp
    {
        public Fix64Vector2 Place { get; set; }
    }

    private sealed class Beacon : Lamp
    {
        public Fix64 Reach { get; set; }
    }
}
