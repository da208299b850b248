using Yearlight.ContentBuilder.Drawing;

namespace Yearlight.ContentBuilder.Figures;

/// <summary>A piece of a fighter on one side of its body.</summary>
/// <param name="Side">'R' or 'L' for one of a pair, else a space.</param>
public readonly record struct Placement(DataLine Line, Frame[] Bones, char Side)
{
    /// <summary>Every piece once for each side on which it exists.</summary>
    public static IEnumerable<Placement> All(IEnumerable<DataLine> pieces, Frame[] bones)
    {
        foreach (var line in pieces)
            if (line.Has("both") || line.Words.Skip(2).Any(Limbs.IsPaired))
            {
                yield return new(line, bones, 'R');
                yield return new(line, bones, 'L');
            }
            else yield return new(line, bones, ' ');
    }

    /// <summary>A name that no other piece has.</summary>
    public string Key => Line.Source + Side;

    /// <summary>The frame of the bone named in a word; middle bones mirror their sideways axis for the left one of a pair.</summary>
    public Frame Frame(int word)
    {
        string name = Line.Words[word];
        bool limb = Limbs.IsPaired(name);
        if (limb) name += Side;
        if (!Enum.TryParse<Bone>(name, true, out var bone)) throw Line.Error($"no bone '{name}'");
        var frame = Bones[(int)bone];
        return !limb && Side == 'L' ? frame with { Z = -frame.Z } : frame;
    }
}
