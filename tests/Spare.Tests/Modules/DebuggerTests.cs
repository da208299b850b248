using Yearlight.Platform;

namespace Yearlight.Spare.Modules;

public sealed class DebuggerTests : IDisposable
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
        this.LogError("by {0}", "y");
        Log.Written -= Note;

        Assert.Contains("> T::m() x", lines);
        string error = $"> {nameof(DebuggerTests)}::{nameof(A_line_names_its_writer_and_all_lines_of_a_run_lie_in_one_file)}() by y";
        Assert.Contains("> " + error, lines);
        string[] saved = File.ReadAllLines(Path.Combine(_folder, Debugger.LogFileName));
        Assert.Equal("[I]> T::m() x", saved[0]);
        Assert.StartsWith("[E]" + error, saved[1], StringComparison.Ordinal);
        Assert.Single(Directory.GetFiles(_folder));
    }
}
