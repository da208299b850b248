using System.Buffers.Binary;
using System.Text;

namespace Yearlight.ContentBuilder.Bundles;

/// <summary>Cuts one face out of a font collection, whose faces share their tables, and keeps what the game draws with.</summary>
public static class FontFace
{
    private const int TableEntry = 16, Header = 12;

    /// <summary>For vertical lines, and for other forms of the same character.</summary>
    private static readonly string[] Unused = ["BASE", "GDEF", "GPOS", "GSUB", "VORG", "vhea", "vmtx"];

    /// <param name="face">Its number in the collection.</param>
    public static byte[] Cut(byte[] collection, int face)
    {
        if (!collection.AsSpan(0, 4).SequenceEqual("ttcf"u8)) return collection;
        int start = Int(collection, 12 + face * 4);
        var tables = Tables(collection, start).Where(table => !Unused.Contains(table.Key)).ToDictionary();
        if (tables.TryGetValue("CFF ", out var outlines) && tables.TryGetValue("cmap", out var characters))
            tables["CFF "] = FontOutlines.Keep(outlines, GlyphsOf(characters));
        return Write(collection.AsSpan(start, 4), tables);
    }

    private static Dictionary<string, byte[]> Tables(byte[] collection, int start)
    {
        var tables = new Dictionary<string, byte[]>();
        for (int i = 0; i < BinaryPrimitives.ReadUInt16BigEndian(collection.AsSpan(start + 4)); i++)
        {
            int entry = start + Header + i * TableEntry;
            tables[Encoding.ASCII.GetString(collection, entry, 4)] = collection.AsSpan(Int(collection, entry + 8), Int(collection, entry + 12)).ToArray();
        }
        return tables;
    }

    private static byte[] Write(ReadOnlySpan<byte> kind, Dictionary<string, byte[]> tables)
    {
        using var font = new MemoryStream();
        font.Write(kind);
        font.Write(Bytes(tables.Count << 16));
        font.Write(Bytes(0));           // for a binary search that nobody makes
        int place = Header + tables.Count * TableEntry;
        foreach (var (name, content) in tables)
        {
            font.Write(Encoding.ASCII.GetBytes(name));
            font.Write([.. Bytes(0), .. Bytes(place), .. Bytes(content.Length)]);
            place += UpToFour(content.Length);
        }
        foreach (byte[] content in tables.Values)
        {
            font.Write(content);
            font.Write(new byte[UpToFour(content.Length) - content.Length]);
        }
        return font.ToArray();
    }

    /// <summary>Every glyph that a character shows. A font for Chinese also holds forms that only other languages write.</summary>
    private static HashSet<int> GlyphsOf(byte[] characters)
    {
        const int ranges = 12;
        HashSet<int> glyphs = [0];
        for (int i = 0; i < BinaryPrimitives.ReadUInt16BigEndian(characters.AsSpan(2)); i++)
        {
            int list = Int(characters, 8 + i * 8);
            if (BinaryPrimitives.ReadUInt16BigEndian(characters.AsSpan(list)) != ranges) continue;
            for (int range = 0; range < Int(characters, list + 12); range++)
            {
                int at = list + 16 + range * 12, count = Int(characters, at + 4) - Int(characters, at) + 1;
                glyphs.UnionWith(Enumerable.Range(Int(characters, at + 8), count));
            }
        }
        return glyphs;
    }

    /// <summary>Tables begin at multiples of four.</summary>
    private static int UpToFour(int length) => (length + 3) & ~3;

    private static int Int(byte[] data, int at) => BinaryPrimitives.ReadInt32BigEndian(data.AsSpan(at));

    private static byte[] Bytes(int value)
    {
        var bytes = new byte[4];
        BinaryPrimitives.WriteInt32BigEndian(bytes, value);
        return bytes;
    }
}
