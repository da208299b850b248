using System.Numerics;
using Yearlight.ContentBuilder.Drawing;

namespace Yearlight.ContentBuilder.Figures;

/// <summary>Poses and clips as move files describe them. A later file may build on what earlier ones hold, and replace it.</summary>
public sealed class MoveSet
{
    private static readonly Dictionary<string, Ease> Eases = new() { ["in"] = Ease.In, ["out"] = Ease.Out, ["line"] = Ease.Line };

    private readonly Dictionary<string, Pose> _poses;
    private readonly Dictionary<string, Move> _moves = [];

    public MoveSet() => _poses = [];

    private MoveSet(Dictionary<string, Pose> poses) => _poses = poses;

    public IReadOnlyDictionary<string, Move> Moves => _moves;

    public Pose Pose(string name) => _poses.TryGetValue(name, out var pose) ? pose : throw new InvalidDataException($"no pose '{name}'");

    public bool HasPose(string name) => _poses.ContainsKey(name);

    public Move Move(string name) => _moves.TryGetValue(name, out var move) ? move : throw new InvalidDataException($"no move '{name}'");

    /// <summary>The same poses for longer or shorter legs, without any clips.</summary>
    public MoveSet PosesForLegs(float times) => new(_poses.ToDictionary(p => p.Key, p => p.Value.ForLegs(times)));

    /// <summary>
    /// `pose name : parent` opens a pose; the lines below it set channels: `hips 0 .9 0  turn 40 5 0 ...`.
    /// </summary>
    public MoveSet ReadPoses(string path)
    {
        Pose? pose = null;
        foreach (var line in DataLine.ReadFile(path))
            line.Do(() =>
            {
                switch (line.Kind)
                {
                    case "move" or "like": pose = null; break;
                    case "pose": _poses[line.Words[1]] = pose = line.Words.Length > 3 ? Known(line, line.Words[3]).Copy() : new Pose(); break;
                    default: if (pose != null) Change(pose, line, line.Words); break;
                }
            });
        return this;
    }

    /// <summary>
    /// `move name frames [loop]` opens a clip; below it follow keys (`frame pose [in|out|line] [changes]`; a first one before
    /// frame 0 is where the fighter comes from),
    /// `trail blade|limb from to [paint]`, `hit from to blade|limb|chest [grow=]`, `fx kind frame life x,y|tip size= aim=` and
    /// `box` before a key: boxes are measured on such keys instead of the drawn ones, so that a fight stays as it was.
    /// </summary>
    public MoveSet ReadMoves(string path)
    {
        Move? move = null;
        foreach (var line in DataLine.ReadFile(path))
            line.Do(() =>
            {
                var words = line.Words;
                if (line.Kind == "pose") move = null;
                else if (line.Kind == "move") _moves[words[1]] = move = new Move(words[1], int.Parse(words[2]), words.Length > 3);
                else if (move != null) Add(move, line);
            });
        return this;
    }

    private void Add(Move move, DataLine line)
    {
        var words = line.Words;
        switch (line.Kind)
        {
            case "trail": move.Trails.Add(new(Part(words[1]), Number(words[2]), Number(words[3]), words.Length > 4 ? words[4] : "")); break;
            case "box": move.BoxKeys.Add(Key(line, words[1..])); break;
            case "hit": move.Hits.Add(new(int.Parse(words[1]), int.Parse(words[2]), Part(words[3]), line.Number("grow", .08f))); break;
            case "fx":
                Vector2? at = words[4] == "tip" ? null : DataLine.ParseFlatPoint(words[4]);
                move.Effects.Add(new(words[1], Number(words[2]), Number(words[3]), at, line.Number("size", 1), line.Number("aim")));
                break;
            default: move.Keys.Add(Key(line, words)); break;
        }
    }

    private static string Part(string word) =>
        word == "blade" || Enum.TryParse<Bone>(word, true, out _) ? word : throw new ArgumentException($"no part '{word}': write blade, chest, or a limb such as handR");

    private Move.Key Key(DataLine line, string[] words)
    {
        var pose = Known(line, words[1]);
        var ease = words.Skip(2).FirstOrDefault(Eases.ContainsKey);
        string[] changes = [.. words.Skip(2).Where(word => word != ease)];
        if (changes.Length > 0) Change(pose = pose.Copy(), line, changes);
        return new(Number(words[0]), pose, ease == null ? Ease.Both : Eases[ease]);
    }

    private Pose Known(DataLine line, string name) => _poses.TryGetValue(name, out var pose) ? pose : throw line.Error($"no pose '{name}'");

    /// <summary>Sets channels from words: `hips 0 .9 0`, `hips+ 0 -.1 0` to add, `spin 90` to turn the whole pose.</summary>
    private static void Change(Pose pose, DataLine line, string[] words)
    {
        for (int i = 0; i < words.Length;)
        {
            string name = words[i++];
            if (name == "face") pose.Face = words[i++];
            else if (name == "spin") pose.Spin(Number(words[i++]));
            else
            {
                int count = words.Skip(i).TakeWhile(IsNumber).Count();
                var channels = Channel.Find(name.TrimEnd('+'));
                if (channels.Length == 0) throw line.Error($"no channel '{name}'");
                foreach (var channel in channels)
                    for (int k = 0; k < count; k++)
                        pose[channel, k] = Number(words[i + k]) + (name.EndsWith('+') ? pose[channel, k] : 0);
                i += count;
            }
        }
    }

    private static bool IsNumber(string word) => char.IsDigit(word[0]) || word[0] is '-' or '.';

    private static float Number(string word) => DataLine.ParseNumber(word);
}
