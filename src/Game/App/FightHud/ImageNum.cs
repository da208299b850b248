namespace Yearlight.App.FightHud;

/// <summary>One drawn digit, or another picture chosen by a number.</summary>
/// <param name="pieces">By their numbers; a number beyond them shows nothing.</param>
public sealed class ImageNum(params string[] pieces) : Image(pieces[0])
{
    public int number
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            IsShown = value >= 0 && value < pieces.Length;
            if (IsShown) Show(pieces[value]);
        }
    }

    public override IEnumerable<Picture> Pictures => pieces.Select(piece => Theme.Current.Piece(piece).Picture).OfType<Picture>();

    public static ImageNum Digit(string kind) => new([.. Enumerable.Range(0, 10).Select(digit => $"{kind}-{digit}")]);
}
