using SkiaSharp;
using Yearlight.ContentBuilder.Checks;
using Yearlight.ContentBuilder.Drawing;
using Yearlight.ContentBuilder.Figures;
using Yearlight.ContentBuilder.Judging;
using Yearlight.ContentBuilder.Packing;
using Yearlight.ContentBuilder.Stages;

namespace Yearlight.ContentBuilder;

/// <summary>What the tool can be told.</summary>
public sealed class CommandLine
{
    private const string Output = "artifacts/content", Shown = "artifacts/shown";

    private static readonly Command[] Commands =
    [
        new("build", "[OUT] [what…]", "writes all that the game loads, and only what changed; what: fighters/raskel, effects, stages …",
            (tool, words) => tool.Build(words)),
        new("check", "[fighter…]", "says what is wrong with the data of fights", (tool, words) =>
            tool.Report(FightDataSet.Read(tool._fighters, words).Problems)),
        new("look", "FIGHTER CLIP", "a clip frame by frame, with its boxes, points and events", (tool, words) =>
            tool.Save("look", new ClipSheet(tool._fighters, words[0], words[1]).Draw())),
        new("show cast", "[second]", "all fighters in their stances", (tool, words) =>
            tool.Save("cast", tool._sheets.Cast(words is ["second"]))),
        new("show portraits", "[fighter…]", "faces and half figures", (tool, words) =>
            tool.Save("portraits", tool._sheets.Portraits(words.Length > 0 ? words : tool._fighters.Ids))),
        new("show moves", "FIGHTER [move…]", "every frame of some moves, or a few of all", (tool, words) =>
            tool.Save("moves", tool._sheets.Moves(words[0], words[1..]))),
        new("show poses", "FIGHTER HEIGHT pose|move@frame…", "poses side by side", (tool, words) =>
            tool.Save("poses", tool._sheets.Poses(words[0], words[2..], Number(words[1])))),
        new("show stage", "ID [camera] [units]", "a stage as the camera sees it", (tool, words) => tool.ShowStage(words)),
        new("show fight", "STAGE FIGHTER MOVE@FRAME FIGHTER MOVE@FRAME [effect@frame]", "a moment of a fight", (tool, words) =>
            tool.ShowFight(words)),
        new("show effects", "[word…]", "films frame by frame", (tool, words) => tool.Save("effects", EffectSheets.Films(words))),
        new("show worn", "FIGHTER", "effects on a fighter", (tool, words) =>
            tool.Save("worn", EffectSheets.OnFighter(tool._fighters, words[0]))),
        new("show backdrops", "", "full-screen backgrounds", (tool, _) => tool.Save("backdrops", EffectSheets.Backgrounds())),
        new("show built", "OUT FIGHTER", "a built fighter in both sets of colours, out of its files alone", (tool, words) =>
            tool.Save("built", new BuiltFighter(words[0], words[1]).Sheet())),
    ];

    private readonly FighterLibrary _fighters = new(ContentFolder.Fighters);
    private readonly FighterSheets _sheets;
    private bool _failed;

    private CommandLine() => _sheets = new(_fighters);

    public static int Run(string[] words)
    {
        var command = Commands.FirstOrDefault(c => c.Name == string.Join(' ', words.Take(c.Length)));
        if (command == null || words.Length - command.Length < command.Needs)
        {
            foreach (var known in command == null ? Commands : [command])
                Console.WriteLine($"  {known.Name} {known.Words}\n      {known.Purpose}");
            return words.Length == 0 ? 0 : 1;
        }
        var tool = new CommandLine();
        command.Run(tool, words[command.Length..]);
        return tool._failed ? 1 : 0;
    }

    private void Build(string[] words)
    {
        bool isUsual = words is [] || Builder.IsPart(words[0]);
        var builder = new Builder(_fighters, isUsual ? Path.Combine(ContentFolder.Path, "..", Output) : words[0]);
        builder.Build(isUsual ? words : words[1..]);
        Report(builder.Problems);
    }

    private void Report(IReadOnlyList<Problem> problems)
    {
        foreach (var problem in problems) Console.Error.WriteLine(problem);
        _failed |= problems.Count > 0;
    }

    private void ShowStage(string[] words)
    {
        float camera = words.Length > 1 ? Number(words[1]) : 0, units = words.Length > 2 ? Number(words[2]) : Stage.ClosestView;
        Save("stage", new StageView(StageLibrary.Paint(words[0]), camera, units: units).Draw());
    }

    private void ShowFight(string[] words)
    {
        var scene = new FightScene(_fighters, StageLibrary.Paint(words[0]));
        var (move, frame) = Moment(words[2]);
        scene.Add(words[1], move, frame, -1.6f);
        (move, frame) = Moment(words[4]);
        scene.Add(words[3], move, frame, 1.6f, mirrored: true);
        if (words.Length > 5)
        {
            (string effect, frame) = Moment(words[5]);
            scene.AddEffect(effect, frame, .9f, 1.2f);
        }
        Save("fight", scene.Draw());
    }

    private void Save(string name, SKBitmap picture)
    {
        string path = Path.Combine(Shown, name + ".png");
        Pictures.Save(picture, path);
        Console.WriteLine(path);
    }

    private static (string Name, int Frame) Moment(string word) =>
        word.Split('@') is [var name, var frame] ? (name, int.Parse(frame))
            : throw new ArgumentException($"'{word}' names no frame, as K1A@4 does");

    private static float Number(string word) => DataLine.ParseNumber(word);

    /// <param name="Words">What follows its name; words in capitals are needed.</param>
    private sealed record Command(string Name, string Words, string Purpose, Action<CommandLine, string[]> Run)
    {
        public int Length => Name.Split(' ').Length;

        public int Needs => Words.Split(' ').Count(w => w.Length > 0 && char.IsUpper(w[0]));
    }
}
