using System.Runtime.InteropServices;
using Yearlight.ContentBuilder.Effects.Films;
using Yearlight.ContentBuilder.Figures;

namespace Yearlight.ContentBuilder.Packing;

/// <summary>
/// The products of one fighter. They share a folder, but a changed pose concerns only the sheets, unless the portraits show it.
/// </summary>
public sealed class FighterProducts(FighterLibrary library, string id)
{
    /// <summary>What decides how drawings are chosen, cut, laid out and measured.</summary>
    private static readonly string[] SheetSources =
    [
        "ClipIndex", "ClipMeasure", "DrawingPlan", "FighterIndex", "FighterPacker", "PatchCutter", "PatchSheet",
    ];

    private static readonly Lazy<string[]> EventTexts = new(() =>
        [.. Directory.GetFiles(ContentFolder.Fighters, "events.json", SearchOption.AllDirectories).Select(File.ReadAllText)]);

    private readonly Fighter _fighter = library.Fighter(id);
    private readonly MoveSet _moves = library.Moves(id);

    public IEnumerable<Product> All()
    {
        string figure = FighterPacker.FigureKey(_fighter), packing = SourceText.Key("Packing/PngFile.cs", "Packing/JsonFile.cs");
        string sheets = SourceText.Key([.. SheetSources.Select(file => $"Packing/{file}.cs")]);
        yield return New("moves", [figure, packing, sheets, .. _moves.Moves.Values.Select(FighterPacker.MoveKey)],
            folder => FighterPacker.Write(library, id, folder));
        yield return New("portraits", [figure, packing, .. Portraits.Poses(_moves).Select(Text)], WritePortraits);
        string films = SourceText.Key("Drawing", "Effects", "Packing/EffectPacker.cs", "Packing/PatchCutter.cs", "Packing/PatchSheet.cs");
        string[] kinds = [.. OwnEffects.Kinds.Where(IsUsed)];
        yield return New("effects", [packing, films, $"{_fighter.Heat}", .. kinds],
            folder => EffectPacker.Write(OwnEffects.All(_fighter.Heat).Where(film => kinds.Contains(film.Name)), folder));
        if (_fighter.HasSecondColours)
            yield return New("colours", [figure, packing, SourceText.Key("Packing/ColourCube.cs", "Packing/SecondColours.cs")], folder => SecondColours.Write(library, id, folder));
    }

    private Product New(string name, string[] keys, Action<string> write) =>
        new($"fighters/{id}/{name}", $"fighters/{id}", SourceText.Hash(keys), write);

    /// <summary>Set off by a clip, or thrown by an event of whomever.</summary>
    private bool IsUsed(string kind) => kind == "shot" || _moves.Moves.Values.Any(m => m.Effects.Any(e => e.Kind == kind))
        || EventTexts.Value.Any(text => text.Contains($"bullet/{id}/{kind}", StringComparison.Ordinal));

    private void WritePortraits(string folder)
    {
        var portraits = new Portraits(_fighter, _moves);
        PngFile.Write(Path.Combine(folder, "face.png"), portraits.Face());
        PngFile.Write(Path.Combine(folder, "bar.png"), portraits.Bar());
        PngFile.Write(Path.Combine(folder, "half.png"), portraits.Half());
        PngFile.Write(Path.Combine(folder, "beaten.png"), portraits.Beaten());
    }

    private static string Text(Pose pose) => pose.Face + Convert.ToHexString(MemoryMarshal.AsBytes(pose.Values));
}
