namespace Yearlight.Platform.Assets;

/// <summary>An outline font with a single face.</summary>
public sealed class FontFile(string name, Func<byte[]> read)
{
    public string Name { get; } = name;

    public byte[] ReadBytes() => read();
}
