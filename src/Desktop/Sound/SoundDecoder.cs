using Microsoft.Xna.Framework.Audio;
using NVorbis;
using Yearlight.Platform;
using Yearlight.Platform.Assets;

namespace Yearlight.Desktop.Sound;

internal static class SoundDecoder
{
    private const int SilentRate = 8000;

    /// <summary>Decodes a short sound, .wav or .ogg, for the device. A damaged one is silent.</summary>
    public static SoundEffect ToEffect(SoundClip clip)
    {
        try
        {
            return Decode(clip);
        }
        catch (BrokenBundleException broken)
        {
            Log.Error(broken.Message);
            return new SoundEffect(new byte[2], SilentRate, AudioChannels.Mono);
        }
    }

    private static SoundEffect Decode(SoundClip clip)
    {
        byte[] file = clip.ReadBytes();
        using var stream = new MemoryStream(file);
        if (!file.AsSpan().StartsWith("OggS"u8)) return SoundEffect.FromStream(stream);

        using var reader = new VorbisReader(stream);
        var channels = reader.Channels == 1 ? AudioChannels.Mono : AudioChannels.Stereo;
        byte[] samples = new byte[reader.TotalSamples * reader.Channels * 2];
        float[] block = new float[4096 * reader.Channels];
        int at = 0;
        for (int count; (count = reader.ReadSamples(block, 0, block.Length)) > 0;) at += Write(block.AsSpan(0, count), samples.AsSpan(at));
        return new SoundEffect(samples, 0, at, reader.SampleRate, channels, 0, 0);
    }

    /// <summary>Turns samples into 16 bit; answers the bytes written.</summary>
    public static int Write(ReadOnlySpan<float> samples, Span<byte> target)
    {
        int count = Math.Min(samples.Length, target.Length / 2);
        for (int i = 0; i < count; i++)
            BitConverter.TryWriteBytes(target[(2 * i)..], (short)(Math.Clamp(samples[i], -1f, 1f) * short.MaxValue));
        return 2 * count;
    }
}
