using System.Collections.Concurrent;
using Yearlight.ContentBuilder.Drawing;

namespace Yearlight.ContentBuilder.Figures;

/// <summary>
/// All fighters of a data folder: a folder each with `figure.txt` and `moves.txt`, and what they share in `shared`.
/// </summary>
public sealed class FighterLibrary(string folder)
{
    private readonly ConcurrentDictionary<string, Lazy<MoveSet>> _moves = [];

    public string[] Ids { get; } =
        [.. Directory.GetDirectories(folder).Select(d => Path.GetFileName(d)!).Where(id =>
            File.Exists(Path.Combine(folder, id, "figure.txt"))).Order()];

    /// <param name="second">Whether it wears its second colours.</param>
    public Fighter Fighter(string id, bool second = false) => Ids.Contains(id) ? new Fighter(folder, id, second)
        : throw new ArgumentException($"no fighter '{id}'; there are " + string.Join(", ", Ids));

    public MoveSet Moves(string id) => _moves.GetOrAdd(id, _ => new(() => ReadMoves(id))).Value;

    /// <summary>
    /// The shared poses and clips, those of the fighter named in a `like` line, and the fighter's own on top.
    /// Borrowed poses follow the length of the legs. Without moves of its own a fighter takes those of the one it is made from.
    /// </summary>
    private MoveSet ReadMoves(string id)
    {
        var fighter = Fighter(id);
        string own = MoveFile(id);
        if (!File.Exists(own)) return Moves(fighter.MadeFrom ?? throw new InvalidDataException($"{id} has no moves.txt"));
        string clips = Path.Combine(folder, "shared", "clips.txt");
        var shared = new MoveSet().ReadPoses(Path.Combine(folder, "shared", "poses.txt")).ReadPoses(clips);
        float legs = fighter.Build.Legs;
        if (DataLine.ReadFile(own).FirstOrDefault(l => l.Kind == "like") is not { } like)
            return shared.PosesForLegs(legs).ReadPoses(own).ReadMoves(clips).ReadMoves(own);
        string model = like.Words[1];
        return shared.ReadPoses(MoveFile(model)).PosesForLegs(legs / Fighter(model).Build.Legs).ReadPoses(own)
            .ReadMoves(clips).ReadMoves(MoveFile(model)).ReadMoves(own);
    }

    private string MoveFile(string id) => Path.Combine(folder, id, "moves.txt");
}
