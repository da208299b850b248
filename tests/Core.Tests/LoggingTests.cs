using Yearlight.Core.Files;
using Yearlight.Core.Logging;
using Yearlight.Platform;

namespace Yearlight.Core;

public sealed class LoggingTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("yearlight").FullName;

    public void Dispose()
    {
        (Debugger.EnableSave, Debugger.EnablePrefix, Debugger.LogFileDir) = (false, false, "");
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void A_line_names_its_writer_and_all_lines_of_a_run_lie_in_one_file()
    {
        List<string> lines = [];
        void Note(LogLevel level, string text) => lines.Add(text);
        Log.Written += Note;
        (Debugger.EnableSave, Debugger.EnablePrefix, Debugger.LogFileDir) = (true, true, _folder);

        Debugger.Log("T", "m", "x");
        Debugger.LogError("T", "m", "y");
        Log.Written -= Note;

        Assert.Contains("> T::m() x", lines);
        Assert.Contains("> > T::m() y", lines);
        string[] saved = File.ReadAllLines(Path.Combine(_folder, Debugger.LogFileName));
        Assert.Equal("[I]> T::m() x", saved[0]);
        Assert.StartsWith("[E]> T::m() y", saved[1], StringComparison.Ordinal);
        Assert.Single(Directory.GetFiles(_folder));
    }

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
