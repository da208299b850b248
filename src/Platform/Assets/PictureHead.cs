using System.Buffers.Binary;

namespace Yearlight.Platform.Assets;

/// <summary>The first bytes of a picture file.</summary>
public static class PictureHead
{
    private const int PngSizeAt = 16, LengthOfSegment = 2;

    private static ReadOnlySpan<byte> Png => [0x89, (byte)'P', (byte)'N', (byte)'G'];

    private static ReadOnlySpan<byte> Jpeg => [0xFF, 0xD8];

    /// <summary>How large the picture is; nothing for a file that is neither PNG nor JPEG, or whose head is cut off.</summary>
    public static (int Width, int Height)? Read(ReadOnlySpan<byte> file)
    {
        if (file.StartsWith(Png) && file.Length >= PngSizeAt + 8)
            return (BinaryPrimitives.ReadInt32BigEndian(file[PngSizeAt..]), BinaryPrimitives.ReadInt32BigEndian(file[(PngSizeAt + 4)..]));
        return file.StartsWith(Jpeg) ? ReadJpeg(file[Jpeg.Length..]) : null;
    }

    /// <summary>Segment after segment, until one begins a frame: mark, length, precision, height, width.</summary>
    private static (int, int)? ReadJpeg(ReadOnlySpan<byte> segments)
    {
        while (segments.Length >= 9 && segments[0] == 0xFF)
        {
            ReadOnlySpan<byte> body = segments[2..];
            if (BeginsFrame(segments[1])) return (BinaryPrimitives.ReadUInt16BigEndian(body[5..]), BinaryPrimitives.ReadUInt16BigEndian(body[3..]));
            int length = BinaryPrimitives.ReadUInt16BigEndian(body);
            if (length < LengthOfSegment || length > body.Length) return null;
            segments = body[length..];
        }
        return null;
    }

    /// <summary>C0 to CF, without the tables among them.</summary>
    private static bool BeginsFrame(byte mark) => mark is >= 0xC0 and <= 0xCF and not (0xC4 or 0xC8 or 0xCC);
}
