using System.Buffers.Binary;

namespace Yearlight.Platform.Sound;

/// <summary>Reads a sound's length out of its file without decoding it.</summary>
public static class SoundLength
{
    /// <summary>Seconds of a .wav or .ogg file; 0 when the bytes are neither.</summary>
    public static double Of(ReadOnlySpan<byte> file)
    {
        if (file.StartsWith("RIFF"u8)) return OfWave(file);
        return file.StartsWith("OggS"u8) ? OfVorbis(file) : 0;
    }

    private static double OfWave(ReadOnlySpan<byte> file)
    {
        int bytesPerSecond = 0;
        for (int at = 12; at + 8 <= file.Length;)
        {
            ReadOnlySpan<byte> chunk = file[at..];
            int size = BinaryPrimitives.ReadInt32LittleEndian(chunk[4..]);
            if (chunk.StartsWith("fmt "u8) && chunk.Length >= 20) bytesPerSecond = BinaryPrimitives.ReadInt32LittleEndian(chunk[16..]);
            if (chunk.StartsWith("data"u8)) return bytesPerSecond > 0 ? (double)Math.Min(size, chunk.Length - 8) / bytesPerSecond : 0;
            if (size < 0) break;
            at += 8 + size + (size & 1);
        }
        return 0;
    }

    /// <summary>The last page tells the number of samples, the first packet their rate.</summary>
    private static double OfVorbis(ReadOnlySpan<byte> file)
    {
        int head = file.IndexOf("\u0001vorbis"u8), lastPage = file.LastIndexOf("OggS"u8);
        if (head < 0 || head + 16 > file.Length || lastPage + 14 > file.Length) return 0;
        int rate = BinaryPrimitives.ReadInt32LittleEndian(file[(head + 12)..]);
        long samples = BinaryPrimitives.ReadInt64LittleEndian(file[(lastPage + 6)..]);
        return rate > 0 ? (double)samples / rate : 0;
    }
}
