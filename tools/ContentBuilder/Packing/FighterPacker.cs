using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using Yearlight.ContentBuilder.Drawing;
using Yearlight.ContentBuilder.Figures;

namespace Yearlight.ContentBuilder.Packing;

/// <summary>Writes a fighter's moves the way a game loads them: sheets of figures and of light, and an index.</summary>
public sealed class FighterPacker
{
    public const string IndexFile = "fighter.json", FigureFile = "figures.png", LightFile = "lights.png",
        ColoursFile = "second-colours.png";

    /// <summary>Light is soft and stored at half the size.</summary>
    public const int LightScale = 2;

    /// <summary>A common fighter is 300 pixels high.</summary>
    public static readonly Shot Shot = new(300, default) { LightScale = LightScale };

    private readonly string _folder;
    private readonly Fighter _fighter;
    private readonly MoveSet _moves;
    private readonly string _figureKey;
    private readonly KnownDrawings _known;
    private readonly ConcurrentDictionary<string, Patch[]> _figures = [];
    private readonly ConcurrentDictionary<string, Patch[]> _lights = [];

    private FighterPacker(FighterLibrary library, string id, string folder)
    {
        (_folder, _fighter, _moves) = (folder, library.Fighter(id), library.Moves(id));
        _figureKey = FigureKey(_fighter);
        _known = KnownDrawings.Read(folder);
    }

    public static void Write(FighterLibrary library, string id, string folder) => new FighterPacker(library, id, folder).Write();

    private void Write()
    {
        var plan = new DrawingPlan(_fighter, _moves.Moves.Values);
        Cores.ForEach(plan.Clips, Draw);
        var (figures, lights) = (new PatchSheet(), new PatchSheet(LightScale));
        var (figureKeys, lightKeys) = (new Dictionary<string, int>(), new Dictionary<string, int>());
        var clips = new Dictionary<string, ClipIndex>();
        foreach (var clip in plan.Clips)
        {
            var pictures = clip.Figures.Select(moment => Number(moment, _figures, figures, figureKeys)).ToArray();
            var glows = clip.Lights.Select(moment => moment == null ? -1 : Number(moment, _lights, lights, lightKeys)).ToArray();
            clips[clip.Move.Name] = new ClipMeasure(_fighter, clip.Move).Index(pictures, glows);
        }
        var index = new FighterIndex(_fighter.Id, _fighter.Name, _fighter.People, Shot.PixelsPerMetre / ClipMeasure.UnitsPerMetre,
            _fighter.HasSecondColours, Save(figures, FigureFile), Save(lights, LightFile), clips);
        JsonFile.Write(Path.Combine(_folder, IndexFile), index);
        KnownDrawings.Write(_folder, figureKeys, lightKeys);
    }

    /// <summary>Draws the frames of a clip that no earlier build has drawn.</summary>
    private void Draw(ClipPlan clip)
    {
        var move = clip.Move;
        string key = MoveKey(move);
        var wanted = new Layers[move.Frames];
        for (int i = 0; i < move.Frames; i++)
        {
            if (clip.Figures[i] == new Moment(move, i) && !Reuse(key, i, _known.Figure, _figures)) wanted[i] |= Layers.Figure;
            if (clip.Lights[i] == new Moment(move, i) && !Reuse(key, i, _known.Light, _lights)) wanted[i] |= Layers.Light;
        }
        if (wanted.All(w => w == Layers.None)) return;
        // Each picture is cut at once: whole ones would fill the memory, as many moves are drawn side by side.
        Photographer.Play(_fighter, move, Shot, i => wanted[i], new FrameRoom(_fighter, move, Shot.PixelsPerMetre).Of, (i, sprite) =>
        {
            if (wanted[i].HasFlag(Layers.Figure)) _figures[DrawingKey(key, i)] = PatchCutter.Cut(sprite);
            if (wanted[i].HasFlag(Layers.Light)) _lights[DrawingKey(key, i)] = PatchCutter.Cut(sprite.Light!);
        });
    }

    private bool Reuse(string moveKey, int frame, Func<string, Patch[]?> known, ConcurrentDictionary<string, Patch[]> drawings)
    {
        string key = DrawingKey(moveKey, frame);
        if (known(key) is not { } patches) return false;
        drawings[key] = patches;
        return true;
    }

    private int Number(Moment moment, ConcurrentDictionary<string, Patch[]> drawings, PatchSheet sheet, Dictionary<string, int> numbers)
    {
        string key = DrawingKey(MoveKey(moment.Move), moment.Frame);
        if (!numbers.TryGetValue(key, out int number)) numbers[key] = number = sheet.Add(drawings[key]);
        return number;
    }

    private int[][][] Save(PatchSheet sheet, string file)
    {
        var (width, height, pixels, pictures) = sheet.Pack();
        PngFile.Write(Path.Combine(_folder, file), width, height, pixels);
        return pictures;
    }

    private string DrawingKey(string moveKey, int frame) => $"{_figureKey}-{moveKey}-{frame}";

    /// <summary>Changes with everything that decides how the fighter looks.</summary>
    public static string FigureKey(Fighter fighter) =>
        SourceText.Hash(fighter.Text, SourceText.Key("Drawing", "Figures", "Effects/MoveLight.cs", "Effects/Heat.cs",
            "Packing/FrameRoom.cs"))[..8];

    /// <summary>Changes with everything that decides what a move shows.</summary>
    public static string MoveKey(Move move)
    {
        string[] keys = [.. move.Keys.Select(Text), "box", .. move.BoxKeys.Select(Text)];
        return SourceText.Hash([$"{move.Name} {move.Frames} {move.Loops}", .. keys, .. move.Trails.Select(t => $"{t}"),
            .. move.Effects.Select(e => $"{e}"), .. move.Hits.Select(h => $"{h}")])[..8];
    }

    private static string Text(Move.Key key) =>
        $"{key.Frame} {key.Ease} {key.Pose.Face} {Convert.ToHexString(MemoryMarshal.AsBytes(key.Pose.Values))}";
}
