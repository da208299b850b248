using System.Buffers.Binary;
using System.ComponentModel;
using System.Diagnostics;
using System.Globalization;
using System.IO.Compression;

namespace Yearlight.SoundMaker.Common;

public static class Files
{
    /// <summary>16 bit with triangular dither, mono or stereo.</summary>
    public static void Wave(string path, Audio audio, bool mono)
    {
        byte[] data = Pcm(audio, mono);
        int channels = mono ? 1 : 2;
        using var w = new BinaryWriter(File.Create(path));
        w.Write("RIFF"u8); w.Write(36 + data.Length); w.Write("WAVEfmt "u8); w.Write(16);
        w.Write((short)1); w.Write((short)channels); w.Write(Audio.Rate); w.Write(Audio.Rate * channels * 2);
        w.Write((short)(channels * 2)); w.Write((short)16);
        w.Write("data"u8); w.Write(data.Length); w.Write(data);
    }

    private static byte[] Pcm(Audio audio, bool mono)
    {
        var dice = new Dice(5);
        int channels = mono ? 1 : 2;
        var data = new byte[audio.Length * channels * 2];
        for (int i = 0, at = 0; i < audio.Length; i++)
            for (int c = 0; c < channels; c++, at += 2)
            {
                double v = c == 0 ? audio.Left[i] : audio.Right[i];
                // No dither on digital silence, so that a faded end stays at zero.
                double noise = Math.Abs(v) < 1e-6 ? 0 : dice.Next() - dice.Next();
                BinaryPrimitives.WriteInt16LittleEndian(data.AsSpan(at), (short)Math.Clamp(Math.Round(v * 32767 + noise * 0.5), -32768, 32767));
            }
        return data;
    }

    /// <summary>Ogg Vorbis through the ffmpeg program, with loop points and gain as the customary comments.</summary>
    public static void Ogg(string path, Audio audio, string title, int loopStart, int loopLength, double gain)
    {
        string wave = Path.ChangeExtension(path, ".tmp.wav");
        Wave(wave, audio, mono: false);
        List<string> args = ["-v", "error", "-y", "-i", wave, "-fflags", "+bitexact", "-flags:a", "+bitexact", "-c:a", "libvorbis", "-b:a", "150k", "-metadata", $"TITLE={title}"];
        if (loopLength > 0) args.AddRange(["-metadata", $"LOOPSTART={loopStart}", "-metadata", $"LOOPLENGTH={loopLength}"]);
        if (gain != 0) args.AddRange(["-metadata", string.Create(CultureInfo.InvariantCulture, $"REPLAYGAIN_TRACK_GAIN={gain:0.00} dB")]);
        args.Add(path);
        Run("ffmpeg", args);
        File.Delete(wave);
    }

    public static string Run(string program, IEnumerable<string> args)
    {
        var start = new ProcessStartInfo(program) { RedirectStandardError = true, RedirectStandardOutput = true };
        foreach (string a in args) start.ArgumentList.Add(a);
        using Process p = Begin(start);
        Task<string> errors = p.StandardError.ReadToEndAsync();
        string output = p.StandardOutput.ReadToEnd();
        p.WaitForExit();
        return p.ExitCode == 0 ? output + errors.Result : throw new InvalidOperationException($"{program}: {errors.Result}");
    }

    private static Process Begin(ProcessStartInfo start)
    {
        try
        {
            return Process.Start(start)!;
        }
        catch (Win32Exception)
        {
            throw new FileNotFoundException($"The program {start.FileName} is missing: install its package.");
        }
    }

    public static Audio Read(string path, bool mono = false)
    {
        string raw = Path.GetTempFileName();
        // Spelled out, because ffmpeg would make a mono file 3 dB softer on its way to stereo.
        string[] sides = mono ? ["-af", "pan=stereo|c0=c0|c1=c0"] : ["-ac", "2"];
        Run("ffmpeg", ["-v", "error", "-y", "-i", path, .. sides, "-f", "f32le", "-ar", $"{Audio.Rate}", raw]);
        byte[] bytes = File.ReadAllBytes(raw);
        File.Delete(raw);
        var audio = new Audio(bytes.Length / 8);
        for (int i = 0; i < audio.Length; i++)
        {
            audio.Left[i] = BitConverter.ToSingle(bytes, i * 8);
            audio.Right[i] = BitConverter.ToSingle(bytes, i * 8 + 4);
        }
        return audio;
    }

    /// <summary>A picture from 24-bit colours, row by row.</summary>
    public static void Png(string path, int width, int height, int[] pixels)
    {
        using var file = File.Create(path);
        file.Write([0x89, 0x50, 0x4E, 0x47, 0x0D, 0x0A, 0x1A, 0x0A]);
        var head = new byte[13];
        BinaryPrimitives.WriteInt32BigEndian(head, width);
        BinaryPrimitives.WriteInt32BigEndian(head.AsSpan(4), height);
        head[8] = 8; head[9] = 2;
        Chunk(file, "IHDR", head);
        using var packed = new MemoryStream();
        using (var z = new ZLibStream(packed, CompressionLevel.Optimal, true))
            for (int y = 0; y < height; y++)
            {
                z.WriteByte(0);
                for (int x = 0; x < width; x++)
                {
                    int c = pixels[y * width + x];
                    z.Write([(byte)(c >> 16), (byte)(c >> 8), (byte)c]);
                }
            }
        Chunk(file, "IDAT", packed.ToArray());
        Chunk(file, "IEND", []);
    }

    private static void Chunk(Stream file, string type, byte[] data)
    {
        var block = new byte[data.Length + 4];
        for (int i = 0; i < 4; i++) block[i] = (byte)type[i];
        data.CopyTo(block, 4);
        uint crc = 0xFFFFFFFF;
        foreach (byte b in block)
        {
            crc ^= b;
            for (int k = 0; k < 8; k++) crc = (crc & 1) != 0 ? 0xEDB88320 ^ (crc >> 1) : crc >> 1;
        }
        Span<byte> four = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(four, data.Length);
        file.Write(four);
        file.Write(block);
        BinaryPrimitives.WriteUInt32BigEndian(four, ~crc);
        file.Write(four);
    }
}
