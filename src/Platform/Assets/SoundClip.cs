namespace Yearlight.Platform.Assets;

/// <summary>A sound or a piece of music, as its file has it. The sound output decodes it when it is first played.</summary>
public sealed class SoundClip(string name, Func<byte[]> read, bool isMusic, Func<IReadOnlyList<SoundClip>>? takes = null)
{
    public string Name { get; } = name;

    /// <summary>Streamed, with loop points in its comments.</summary>
    public bool IsMusic { get; } = isMusic;

    /// <summary>All recordings of this sound, itself among them. Whoever asks for one of them may hear any.</summary>
    public IReadOnlyList<SoundClip> Takes => field ??= takes?.Invoke() ?? [this];

    /// <summary>What the sound device made of the clip; the output's own business.</summary>
    public IDisposable? DeviceCopy { get; set; }

    public byte[] ReadBytes() => read();

    public void Release()
    {
        DeviceCopy?.Dispose();
        DeviceCopy = null;
    }

    public override string ToString() => Name;
}
