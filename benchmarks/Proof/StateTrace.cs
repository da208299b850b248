using System.Text;
using Yearlight.Battle;
using Yearlight.Fixtures;

namespace Yearlight.Benchmarks.Proof;

/// <summary>
/// Writes what decides the fights into a file: all values of the first frame, then those that have changed.
/// The first line in which two such files differ names the frame and the value.
/// </summary>
internal sealed class StateTrace(string path) : IDisposable
{
    private readonly StreamWriter _file = new(path, append: false, Encoding.UTF8);
    private readonly Dictionary<string, string> _last = [];

    public void Write(GameCtrl game)
    {
        foreach (string line in FrameText.Of(game).Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            string[] words = line.Split(' ', 2);
            string value = words.ElementAtOrDefault(1) ?? "";
            if (_last.TryGetValue(words[0], out string? last) && last == value) continue;
            _last[words[0]] = value;
            _file.WriteLine($"{game.GameRoundFrame} {line}");
        }
    }

    public void Dispose() => _file.Dispose();
}
