using System.Text;
using Yearlight.Platform.Drawing;

namespace Yearlight.Platform.Ui;

/// <summary>A text cut into lines, with the place of each letter. Lengths are those of a font of size 1.</summary>
public sealed class TextLayout
{
    /// <summary>These never begin a line: they hang over its end instead.</summary>
    private const string NeverFirst = "，。！？、：；）》」』”’…,.!?:;)%";

    private const int Dots = '…';

    private readonly List<Letter> _letters = [];
    private readonly List<Line> _lines = [];

    public readonly record struct Letter(int Code, float X, Colour? Colour);

    public readonly record struct Line(int First, int Count, float Width);

    public IReadOnlyList<Letter> Letters => _letters;

    public IReadOnlyList<Line> Lines => _lines;

    public float Width { get; private set; }

    /// <param name="width">Where lines break; 0 breaks them only where the text says so.</param>
    /// <param name="track">Room added between letters.</param>
    public void Build(string text, string font, float width, float track, bool isRich)
    {
        _letters.Clear();
        _lines.Clear();
        Width = 0;
        Colour? colour = null;
        (int first, int space, float x) = (0, -1, 0);
        for (int i = 0; i < text.Length; i++)
        {
            if (isRich && text[i] == '<' && ReadTag(text, ref i, ref colour)) continue;
            if (text[i] == '\r') continue;
            if (text[i] == '\n')
            {
                EndLine(ref first, ref x, _letters.Count);
                space = -1;
                continue;
            }
            int code = Read(text, ref i);
            float advance = Theme.Glyphs.Advance(font, code) + track;
            if (width > 0 && x + advance - track > width && _letters.Count > first && code != ' ' && !NeverFirst.Contains((char)code))
            {
                int next = code < 0x2E80 && space >= first ? space + 1 : _letters.Count;
                EndLine(ref first, ref x, next);
                space = -1;
            }
            if (code == ' ' || code >= 0x2E80) space = _letters.Count;
            _letters.Add(new Letter(code, x, colour));
            x += advance;
        }
        EndLine(ref first, ref x, _letters.Count);
    }

    /// <summary>Lets lines that are wider end in dots.</summary>
    public void Cut(string font, float width)
    {
        if (Width <= width) return;
        float dots = Theme.Glyphs.Advance(font, Dots);
        Width = 0;
        for (int row = 0; row < _lines.Count; row++)
        {
            (int first, int count, float end) = _lines[row];
            if (end > width)
            {
                int last = first;
                while (last + 1 < first + count && _letters[last + 1].X + dots <= width) last++;
                _letters[last] = _letters[last] with { Code = Dots };
                end = _letters[last].X + dots;
                _lines[row] = new Line(first, last + 1 - first, end);
            }
            Width = MathF.Max(Width, end);
        }
    }

    /// <summary>Closes a line before the letter with this number; what stands behind it moves to the next line's beginning.</summary>
    private void EndLine(ref int first, ref float x, int next)
    {
        float end = next < _letters.Count ? _letters[next].X : x;
        _lines.Add(new Line(first, next - first, end));
        Width = MathF.Max(Width, end);
        for (int i = next; i < _letters.Count; i++) _letters[i] = _letters[i] with { X = _letters[i].X - end };
        x -= end;
        first = next;
    }

    private static int Read(string text, ref int i)
    {
        if (!char.IsHighSurrogate(text[i]) || i + 1 == text.Length) return text[i];
        Rune.TryGetRuneAt(text, i++, out Rune rune);
        return rune.Value;
    }

    /// <summary>Takes "&lt;color=name&gt;" and its end out of the text; anything else stays as it was written.</summary>
    private static bool ReadTag(string text, ref int i, ref Colour? colour)
    {
        int end = text.IndexOf('>', i);
        if (end < 0) return false;
        ReadOnlySpan<char> tag = text.AsSpan(i + 1, end - i - 1);
        if (tag is "/color") colour = null;
        else if (tag.StartsWith("color=", StringComparison.OrdinalIgnoreCase)) colour = Theme.Current.Colour(tag[6..].ToString());
        else return false;
        i = end;
        return true;
    }
}
