using System.Globalization;
using NVorbis;
using Yearlight.Platform;
using Yearlight.Platform.Assets;

namespace Yearlight.Desktop.Sound;

/// <summary>Decodes a piece of music on another thread. What is decoded can be read at once, again and again.</summary>
internal sealed class MusicDecoder : IDisposable
{
    private volatile byte[] _samples = [];
    private volatile int _decoded;
    private volatile bool _isOpen;
    private volatile bool _isCancelled;

    public MusicDecoder(SoundClip clip) => Task.Run(() => Decode(clip));

    /// <summary>Rate, length and loop are known.</summary>
    public bool IsOpen => _isOpen;

    public bool HasFailed { get; private set; }

    public int SampleRate { get; private set; }

    public bool IsStereo { get; private set; }

    /// <summary>The file names a loop; a piece without one was written to end.</summary>
    public bool Loops { get; private set; }

    /// <summary>Where a looping piece goes on after its end, in sample frames.</summary>
    public int LoopStart { get; private set; }

    /// <summary>Where the piece ends, or a looping one goes back.</summary>
    public int End { get; private set; }

    /// <summary>How loud the file asks to be played, beside other music.</summary>
    public float Gain { get; private set; } = 1;

    /// <summary>Sample frames that can be read.</summary>
    public int Decoded => Math.Min(_decoded, End);

    private int FrameBytes => IsStereo ? 4 : 2;

    public byte[] Read(int from, int frames) => _samples.AsSpan(from * FrameBytes, frames * FrameBytes).ToArray();

    public void Dispose() => _isCancelled = true;

    private void Decode(SoundClip clip)
    {
        try
        {
            using var reader = new VorbisReader(new MemoryStream(clip.ReadBytes()));
            Open(reader);
            DecodeAll(reader);
        }
        catch (Exception failure)
        {
            Log.Error($"Music \"{clip}\" cannot be decoded", failure);
            HasFailed = true;
            _isOpen = true;
        }
    }

    private void Open(VorbisReader reader)
    {
        SampleRate = reader.SampleRate;
        IsStereo = reader.Channels == 2;
        LoopStart = Tag(reader, "LOOPSTART");
        int loopLength = Tag(reader, "LOOPLENGTH"), total = (int)reader.TotalSamples;
        Loops = loopLength > 0;
        End = Loops ? Math.Min(LoopStart + loopLength, total) : total;
        if (LoopStart >= End) LoopStart = 0;
        Gain = GainTag(reader);
        _samples = new byte[total * FrameBytes];
        _isOpen = true;
    }

    private void DecodeAll(VorbisReader reader)
    {
        float[] block = new float[8192 * reader.Channels];
        int at = 0;
        for (int count; !_isCancelled && (count = reader.ReadSamples(block, 0, block.Length)) > 0;)
        {
            at += SoundDecoder.Write(block.AsSpan(0, count), _samples.AsSpan(at));
            _decoded = at / FrameBytes;
        }
        if (!_isCancelled && _decoded < End) End = _decoded;
    }

    /// <summary>"-3.00 dB" in the customary comment.</summary>
    private static float GainTag(VorbisReader reader)
    {
        string text = reader.Tags.GetTagSingle("REPLAYGAIN_TRACK_GAIN").Replace("dB", "", StringComparison.OrdinalIgnoreCase);
        return float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float decibels) ? MathF.Pow(10, decibels / 20) : 1;
    }

    private static int Tag(VorbisReader reader, string name) =>
        int.TryParse(reader.Tags.GetTagSingle(name), NumberStyles.None, CultureInfo.InvariantCulture, out int value) ? value : 0;
}
