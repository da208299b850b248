using System.Buffers.Binary;
using System.IO.Compression;
using StbImageSharp;
using Yearlight.Platform.Drawing.Painting;

namespace Yearlight.Desktop.Drawing;

public class PngReaderTests
{
    private const int Width = 9, Height = 12;

    [Fact]
    public void Reads_every_way_in_which_rows_are_stored_as_a_general_reader_does()
    {
        byte[] file = RandomPicture();
        using Pixels read = PngReader.TryRead(file)!;
        Assert.Equal((Width, Height), (read.Width, read.Height));
        Assert.Equal(ImageResult.FromMemory(file, ColorComponents.RedGreenBlueAlpha).Data, read.Data.ToArray());
    }

    [Fact]
    public void Leaves_other_kinds_to_the_general_reader()
    {
        byte[] file = PngWriter.Write(2, 2, new byte[16]);
        file[25] = 2;       // no cover
        Assert.Null(PngReader.TryRead(file));
        Assert.Null(PngReader.TryRead("not a picture at all, but long enough to be one"u8.ToArray()));
    }

    /// <summary>Noise, whose rows use all five filters in turn.</summary>
    private static byte[] RandomPicture()
    {
        byte[] rows = new byte[Height * (1 + Width * 4)];
        new Random(7).NextBytes(rows);
        for (int y = 0; y < Height; y++) rows[y * (1 + Width * 4)] = (byte)(y % 5);
        using var packed = new MemoryStream();
        using (var zip = new ZLibStream(packed, CompressionLevel.Fastest, leaveOpen: true)) zip.Write(rows);
        byte[] file = PngWriter.Write(Width, Height, new byte[Width * Height * 4]);
        const int head = 33;        // signature and first chunk
        byte[] whole = [.. file[..head], 0, 0, 0, 0, .. "IDAT"u8, .. packed.ToArray(), 0, 0, 0, 0, .. file[^12..]];
        BinaryPrimitives.WriteInt32BigEndian(whole.AsSpan(head), (int)packed.Length);
        return whole;
    }
}
