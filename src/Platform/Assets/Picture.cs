using Yearlight.Platform.Drawing.Figures;

namespace Yearlight.Platform.Assets;

/// <summary>A PNG picture with premultiplied colour, or a JPEG. The renderer takes its bytes when it is first drawn.</summary>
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

    private (int Width, int Height) Size => _size ??= SizeOf(read());

    /// <summary>The picture's file. It is the caller's own: reading its pixels writes into it.</summary>
    public byte[] ReadBytes()
    {
        byte[] bytes = read();
        _size ??= SizeOf(bytes);
        return bytes;
    }

    /// <summary>Frees the device's copy; the picture can be drawn again later.</summary>
    public void Release()
    {
        DeviceCopy?.Dispose();
        DeviceCopy = null;
    }

    private static (int, int) SizeOf(byte[] file) => PictureHead.Read(file) ?? throw new InvalidDataException("This is neither a PNG nor a JPEG picture.");

    public override string ToString() => Name;
}
