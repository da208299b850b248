using System.Buffers.Binary;

namespace Yearlight.ContentBuilder.Bundles;

/// <summary>The table "CFF " of a font: lists of byte strings, and dictionaries of numbers that tell where the others begin.</summary>
public sealed class FontOutlines
{
    /// <summary>Entries of a dictionary that hold a place in the table; those above 255 are written as 12 and another byte.</summary>
    private const int Characters = 15, Outlines = 17, Private = 18, Dictionaries = 12 << 8 | 36, Choice = 12 << 8 | 37;

    private const byte ShortNumber = 28, LongNumber = 29, Fraction = 30;

    private readonly byte[] _table;

    private FontOutlines(byte[] table) => _table = table;

    /// <summary>Empties the outlines of all other glyphs. The numbers of the glyphs stay.</summary>
    public static byte[] Keep(byte[] table, IReadOnlySet<int> glyphs) => new FontOutlines([.. table]).Keep(glyphs);

    private byte[] Keep(IReadOnlySet<int> glyphs)
    {
        int names = _table[2];
        var top = Strings(Strings(names)[^1].End)[0];
        int outlines = Entries(top).Single(entry => entry.Key == Outlines).Value;
        var strings = Strings(outlines);
        byte[] kept = Pack([.. strings.Select((s, glyph) => glyphs.Contains(glyph) ? s.Begin..s.End : s.Begin..s.Begin)]);
        int end = strings[^1].End;
        MoveFrom(end, outlines + kept.Length - end, top);
        return [.. _table.AsSpan(0, outlines), .. kept, .. _table.AsSpan(end)];
    }

    /// <summary>Tells all dictionaries that everything from a place on moves.</summary>
    private void MoveFrom(int place, int by, (int Begin, int End) top)
    {
        var dictionaries = Entries(top).Where(entry => entry.Key == Dictionaries).SelectMany(entry => Strings(entry.Value)).Append(top).ToArray();
        foreach (var entry in dictionaries.SelectMany(Entries).ToArray())
        {
            if (entry.Key is not (Characters or Private or Dictionaries or Choice) || entry.Value < place) continue;
            if (_table[entry.At] != LongNumber) throw new InvalidDataException("The font leaves no room to write a new place down.");
            BinaryPrimitives.WriteInt32BigEndian(_table.AsSpan(entry.At + 1), entry.Value + by);
        }
    }

    /// <summary>The places of a list's strings: their number, the size of a place, and all places, counted from 1.</summary>
    private (int Begin, int End)[] Strings(int at)
    {
        int count = BinaryPrimitives.ReadUInt16BigEndian(_table.AsSpan(at)), size = _table[at + 2], data = at + 2 + (count + 1) * size;
        int Place(int i) => data + _table.AsSpan(at + 3 + i * size, size).ToArray().Aggregate(0, (sum, digit) => sum << 8 | digit);
        return [.. Enumerable.Range(0, count).Select(i => (Place(i), Place(i + 1)))];
    }

    private byte[] Pack(Range[] strings)
    {
        using var list = new MemoryStream();
        Span<byte> number = stackalloc byte[4];
        BinaryPrimitives.WriteUInt16BigEndian(number, (ushort)strings.Length);
        list.Write([number[0], number[1], 4]);
        int place = 1;
        BinaryPrimitives.WriteInt32BigEndian(number, place);
        list.Write(number);
        foreach (var part in strings)
        {
            BinaryPrimitives.WriteInt32BigEndian(number, place += part.End.Value - part.Start.Value);
            list.Write(number);
        }
        foreach (var part in strings) list.Write(_table.AsSpan(part));
        return list.ToArray();
    }

    /// <summary>What a dictionary says: the last number before each key, and where that number is written.</summary>
    private IEnumerable<(int Key, int Value, int At)> Entries((int Begin, int End) dictionary)
    {
        int value = 0, number = 0;
        for (int at = dictionary.Begin; at < dictionary.End;)
        {
            int first = _table[at];
            if (first <= 21)
            {
                int key = first == 12 ? first << 8 | _table[++at] : first;
                at++;
                yield return (key, value, number);
                continue;
            }
            number = at;
            (value, at) = ReadNumber(at);
        }
    }

    private (int Value, int Next) ReadNumber(int at)
    {
        switch (_table[at])
        {
            case ShortNumber: return (BinaryPrimitives.ReadInt16BigEndian(_table.AsSpan(at + 1)), at + 3);
            case LongNumber: return (BinaryPrimitives.ReadInt32BigEndian(_table.AsSpan(at + 1)), at + 5);
            case Fraction:                          // a fraction: two digits to a byte, until a digit of 15
                do at++; while ((_table[at] & 15) != 15);
                return (0, at + 1);
            case < 247: return (_table[at] - 139, at + 1);
            default: return (0, at + 2);            // small numbers are no places
        }
    }
}
