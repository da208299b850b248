using Yearlight.Core.Files;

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
}
