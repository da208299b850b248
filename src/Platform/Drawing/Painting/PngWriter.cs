using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;

namespace Yearlight.Platform.Drawing.Painting;

/// <summary>Writes red, green, blue and cover of 8 bits each as a PNG file.</summary>
public static class PngWriter
{
    private static readonly uint[] Checks = [.. Enumerable.Range(0, 256).Select(i => Check((uint)i))];

    public static byte[] Write(int width, int height, ReadOnlySpan<byte> pixels)
    {
        using var file = new MemoryStream();
        file.Write([0x89, 0x50, 0x4E, 0x47, 0x0D, 0x0A, 0x1A, 0x0A]);
        byte[] head = new byte[13];
        BinaryPrimitives.WriteInt32BigEndian(head, width);
        BinaryPrimitives.WriteInt32BigEndian(head.AsSpan(4), height);
        (head[8], head[9]) = (8, 6);
        Chunk(file, "IHDR", head);
        Chunk(file, "IDAT", Pack(width, height, pixels));
        Chunk(file, "IEND", []);
        return file.ToArray();
    }

    private static byte[] Pack(int width, int height, ReadOnlySpan<byte> pixels)
    {
        using var packed = new MemoryStream();
        using (var rows = new ZLibStream(packed, CompressionLevel.Fastest))
            for (int y = 0; y < height; y++)
            {
                rows.WriteByte(0);
                rows.Write(pixels.Slice(y * width * 4, width * 4));
            }
        return packed.ToArray();
    }

    private static void Chunk(MemoryStream file, string type, byte[] content)
    {
        byte[] chunk = new byte[content.Length + 12];
        BinaryPrimitives.WriteInt32BigEndian(chunk, content.Length);
        Encoding.ASCII.GetBytes(type, chunk.AsSpan(4));
        content.CopyTo(chunk, 8);
        uint check = uint.MaxValue;
        foreach (byte value in chunk.AsSpan(4, content.Length + 4)) check = Checks[(byte)(check ^ value)] ^ check >> 8;
        BinaryPrimitives.WriteUInt32BigEndian(chunk.AsSpan(content.Length + 8), ~check);
        file.Write(chunk);
    }

    private static uint Check(uint value)
    {
        for (int bit = 0; bit < 8; bit++) value = (value & 1) != 0 ? 0xEDB88320 ^ value >> 1 : value >> 1;
        return value;
    }
}
