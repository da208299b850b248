using System.Buffers.Binary;
using System.IO.Compression;

namespace Yearlight.Desktop.Drawing;

/// <summary>
/// Reads the one kind of PNG that the content builder writes, several times as fast as a reader for all kinds:
/// 8 bits for each of four channels, not interlaced.
/// </summary>
internal static class PngReader
{
    private const int FirstChunk = 8, HeadSize = 8, CheckSize = 4, Channels = 4;

    /// <summary>Nothing when the file is of another kind.</summary>
    public static Pixels? TryRead(byte[] file)
    {
        if (file.Length < 33 || !file.AsSpan(1, 3).SequenceEqual("PNG"u8)) return null;
        int width = BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(16)), height = BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(20));
        if (file[24] != 8 || file[25] != 6 || file[28] != 0) return null;
        using var rows = new ZLibStream(PackedRows(file), CompressionMode.Decompress);
        Pixels pixels = new(width, height);
        Span<byte> data = pixels.Data;
        int row = width * Channels;
        for (int y = 0; y < height; y++)
        {
            int filter = rows.ReadByte();
            Span<byte> line = data.Slice(y * row, row);
            rows.ReadExactly(line);
            if (filter > 0) Restore(filter, line, y > 0 ? data.Slice((y - 1) * row, row) : new byte[row]);
        }
        return pixels;
    }

    /// <summary>Moves the parts of the packed rows together, in the file itself: a copy would take as much memory again.</summary>
    private static MemoryStream PackedRows(byte[] file)
    {
        int start = 0, end = 0;
        for (int at = FirstChunk; at + HeadSize <= file.Length;)
        {
            int length = BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(at)), data = at + HeadSize;
            if (file.AsSpan(at + 4, 4).SequenceEqual("IDAT"u8))
            {
                if (start == 0) start = end = data;
                file.AsSpan(data, length).CopyTo(file.AsSpan(end));
                end += length;
            }
            at = data + length + CheckSize;
        }
        return new MemoryStream(file, start, end - start);
    }

    /// <summary>Rows may be stored as differences to what lies left, above or both.</summary>
    private static void Restore(int filter, Span<byte> line, ReadOnlySpan<byte> above)
    {
        for (int i = 0; i < line.Length; i++)
        {
            int left = i >= Channels ? line[i - Channels] : 0, corner = i >= Channels ? above[i - Channels] : 0;
            line[i] += (byte)(filter switch
            {
                1 => left,
                2 => above[i],
                3 => (left + above[i]) / 2,
                _ => Nearest(left, above[i], corner),
            });
        }
    }

    private static int Nearest(int left, int above, int corner)
    {
        int guess = left + above - corner;
        int toLeft = Math.Abs(guess - left), toAbove = Math.Abs(guess - above), toCorner = Math.Abs(guess - corner);
        return toLeft <= toAbove && toLeft <= toCorner ? left : toAbove <= toCorner ? above : corner;
    }
}
