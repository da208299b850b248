using System.Buffers.Binary;
using Yearlight.Platform.Drawing.Figures;

namespace Yearlight.Platform.Assets;

/// <summary>A PNG picture with premultiplied colour. The renderer takes its bytes when it is first drawn.</summary>
public sealed class Picture(string name, Func<byte[]> read)
{
    private (int Width, int Height)? _size;

    public string Name { get; } = name;

    public int Width => Size.Width;

    public int Height => Size.Height;

    /// <summary>Other colours, put on while the picture is loaded.</summary>
    public PictureDye? Dye { get; init; }

    /// <summary>Drawn in a few flat tones: the device may keep it with half the precision, which takes half the memory.</summary>
    public bool IsFlat { get; set; }

    /// <summary>What the drawing device made of the picture; the renderer's own business.</summary>
    public IDisposable? DeviceCopy { get; set; }

    private (int Width, int Height) Size => _size ??= ReadSize(read());

    public byte[] ReadBytes()
    {
        byte[] bytes = read();
        _size ??= ReadSize(bytes);
        return bytes;
    }

    /// <summary>Frees the device's copy; the picture can be drawn again later.</summary>
    public void Release()
    {
        DeviceCopy?.Dispose();
        DeviceCopy = null;
    }

    private static (int, int) ReadSize(ReadOnlySpan<byte> png) =>
        (BinaryPrimitives.ReadInt32BigEndian(png[16..]), BinaryPrimitives.ReadInt32BigEndian(png[20..]));

    public override string ToString() => Name;
}
