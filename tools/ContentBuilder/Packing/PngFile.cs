using System.Buffers.Binary;
using System.IO.Compression;
using SkiaSharp;
using Yearlight.ContentBuilder.Drawing;

namespace Yearlight.ContentBuilder.Packing;

/// <summary>
/// Writes pictures as PNG files of exactly the given bytes, also of premultiplied colour. Bands of rows are packed on all
/// cores at once; flat colours need no filters, which makes this many times faster than a common encoder.
/// </summary>
public static class PngFile
{
    /// <summary>About as many bytes as one band should hold.</summary>
    private const int BandSize = 1 << 21;

    private static readonly byte[] Signature = [0x89, (byte)'P', (byte)'N', (byte)'G', 13, 10, 26, 10];

    private static readonly uint[] CrcTable = [.. Enumerable.Range(0, 256).Select(i =>
    {
        uint c = (uint)i;
        for (int k = 0; k < 8; k++) c = (c & 1) != 0 ? 0xedb88320 ^ c >> 1 : c >> 1;
        return c;
    })];

    public static void Write(string path, SKBitmap picture)
    {
        var (width, height, pixels) = (picture.Width, picture.Height, picture.GetPixelSpan().ToArray());
        GC.KeepAlive(picture);      // a span does not: its memory could go while it is copied
        Write(path, width, height, pixels);
    }

    public static void Write(string path, int width, int height, byte[] pixels)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        int rows = Math.Max(1, BandSize / (width * 4)), bands = (height + rows - 1) / rows;
        var packed = new (byte[] Data, uint Checksum, long Length)[bands];
        Cores.For(0, bands, i => packed[i] = Pack(pixels, width, i * rows, Math.Min(height, (i + 1) * rows), i == bands - 1));

        using var file = File.Create(path);
        file.Write(Signature);
        var header = new byte[13];
        BinaryPrimitives.WriteInt32BigEndian(header, width);
        BinaryPrimitives.WriteInt32BigEndian(header.AsSpan(4), height);
        (header[8], header[9]) = (8, 6);        // eight bits; red, green, blue, cover
        Chunk(file, "IHDR", header);
        Chunk(file, "IDAT", [0x78, 0x01]);
        uint checksum = 1;
        foreach (var band in packed)
        {
            Chunk(file, "IDAT", band.Data);
            checksum = Join(checksum, band.Checksum, band.Length);
        }
        var end = new byte[4];
        BinaryPrimitives.WriteUInt32BigEndian(end, checksum);
        Chunk(file, "IDAT", end);
        Chunk(file, "IEND", []);
    }

    /// <summary>Reads the bytes as they are in the file.</summary>
    public static (int Width, int Height, byte[] Pixels) Read(string path)
    {
        using var codec = SKCodec.Create(path) ?? throw new InvalidDataException($"{path} is no picture");
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        var pixels = new byte[info.BytesSize];
        unsafe
        {
            fixed (byte* start = pixels) codec.GetPixels(info, (IntPtr)start);
        }
        return (info.Width, info.Height, pixels);
    }

    private static (byte[], uint, long) Pack(byte[] pixels, int width, int from, int to, bool last)
    {
        int row = width * 4;
        var lines = new byte[(to - from) * (row + 1)];      // each line begins with its filter: 0, none
        for (int y = from; y < to; y++) pixels.AsSpan(y * row, row).CopyTo(lines.AsSpan((y - from) * (row + 1) + 1));
        var memory = new MemoryStream();
        using (var deflate = new DeflateStream(memory, CompressionLevel.Fastest, leaveOpen: true))
        {
            deflate.Write(lines);
            deflate.Flush();
            // Only the last band may end the stream; the others stop at a whole byte, so that the next one can follow.
            if (!last) return (memory.ToArray(), Adler(lines), lines.Length);
        }
        return (memory.ToArray(), Adler(lines), lines.Length);
    }

    private static void Chunk(Stream file, string kind, ReadOnlySpan<byte> data)
    {
        Span<byte> number = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(number, data.Length);
        file.Write(number);
        Span<byte> name = [(byte)kind[0], (byte)kind[1], (byte)kind[2], (byte)kind[3]];
        file.Write(name);
        file.Write(data);
        BinaryPrimitives.WriteUInt32BigEndian(number, ~Crc(Crc(uint.MaxValue, name), data));
        file.Write(number);
    }

    private static uint Crc(uint crc, ReadOnlySpan<byte> data)
    {
        foreach (byte b in data) crc = CrcTable[(crc ^ b) & 255] ^ crc >> 8;
        return crc;
    }

    private static uint Adler(ReadOnlySpan<byte> data)
    {
        uint low = 1, high = 0;
        while (data.Length > 0)
        {
            int length = Math.Min(data.Length, 5552);      // as far as the sums fit
            foreach (byte b in data[..length])
            {
                low += b;
                high += low;
            }
            (low, high) = (low % 65521, high % 65521);
            data = data[length..];
        }
        return high << 16 | low;
    }

    /// <summary>The checksum of two pieces of data, one after the other.</summary>
    private static uint Join(uint first, uint second, long secondLength)
    {
        const uint prime = 65521;
        ulong low1 = first & 0xffff, high1 = first >> 16, low2 = second & 0xffff, high2 = second >> 16;
        ulong low = (low1 + low2 + prime - 1) % prime;
        ulong high = (high1 + high2 + (ulong)(secondLength % prime) * (low1 + prime - 1)) % prime;
        return (uint)(high << 16 | low);
    }
}
