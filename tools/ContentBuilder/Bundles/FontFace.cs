using System.Buffers.Binary;

namespace Yearlight.ContentBuilder.Bundles;

/// <summary>Cuts one face out of a font collection, whose faces share their tables.</summary>
public static class FontFace
{
    private const int TableEntry = 16, Header = 12;

    /// <param name="face">Its number in the collection.</param>
    public static byte[] Cut(byte[] collection, int face)
    {
        if (!collection.AsSpan(0, 4).SequenceEqual("ttcf"u8)) return collection;
        int start = Int(collection, 12 + face * 4);
        int tables = BinaryPrimitives.ReadUInt16BigEndian(collection.AsSpan(start + 4));
        int length = Header + tables * TableEntry;
        var places = new (int From, int To, int Length)[tables];
        for (int i = 0; i < tables; i++)
        {
            int entry = start + Header + i * TableEntry;
            places[i] = (Int(collection, entry + 8), length, Int(collection, entry + 12));
            length += (places[i].Length + 3) & ~3;      // tables begin at multiples of four
        }
        var font = new byte[length];
        collection.AsSpan(start, Header + tables * TableEntry).CopyTo(font);
        for (int i = 0; i < tables; i++)
        {
            BinaryPrimitives.WriteInt32BigEndian(font.AsSpan(Header + i * TableEntry + 8), places[i].To);
            collection.AsSpan(places[i].From, places[i].Length).CopyTo(font.AsSpan(places[i].To));
        }
        return font;
    }

    private static int Int(byte[] data, int at) => BinaryPrimitives.ReadInt32BigEndian(data.AsSpan(at));
}
