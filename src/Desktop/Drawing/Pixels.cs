using System.Runtime.InteropServices;

namespace Yearlight.Desktop.Drawing;

/// <summary>
/// A read picture: red, green, blue and cover of 8 bits each, row by row. It lies outside the managed heap, which would hold on to the
/// memory of many pictures before it collects the first.
/// </summary>
internal sealed unsafe class Pixels(int width, int height) : IDisposable
{
    private byte* _data = (byte*)NativeMemory.Alloc(checked((nuint)(width * height * 4)));

    /// <summary>For a picture whose reading broke off.</summary>
    ~Pixels() => NativeMemory.Free(_data);

    public int Width => width;

    public int Height => height;

    /// <summary>Bytes of a row.</summary>
    public int Row { get; private set; } = width * 4;

    public bool IsHalved => Row < width * 4;

    /// <summary>Empty once the picture was let go.</summary>
    public Span<byte> Data => new(_data, _data == null ? 0 : Row * height);

    /// <summary>Leaves 4 bits of each, when that is enough.</summary>
    public void Halve()
    {
        Span<byte> data = Data;
        Span<ushort> halved = MemoryMarshal.Cast<byte, ushort>(data);
        for (int i = 0, at = 0; at < data.Length; i++, at += 4)
            halved[i] = (ushort)(Round(data[at]) << 12 | Round(data[at + 1]) << 8 | Round(data[at + 2]) << 4 | Round(data[at + 3]));
        Row = width * 2;
    }

    public void Dispose()
    {
        NativeMemory.Free(_data);
        _data = null;
        GC.SuppressFinalize(this);
    }

    private static int Round(byte value) => (value * 15 + 127) / 255;
}
