namespace Yearlight.Desktop.Drawing;

/// <summary>A read picture: red, green, blue and cover of 8 bits each, row by row.</summary>
internal readonly record struct Pixels(int Width, int Height, byte[] Data)
{
    /// <summary>The same with 4 bits each, when that is enough.</summary>
    public ushort[]? Halved { get; private init; }

    public Pixels Halve()
    {
        ushort[] halved = new ushort[Width * Height];
        for (int i = 0, at = 0; i < halved.Length; i++, at += 4)
            halved[i] = (ushort)(Round(Data[at]) << 12 | Round(Data[at + 1]) << 8 | Round(Data[at + 2]) << 4 | Round(Data[at + 3]));
        return this with { Data = [], Halved = halved };
    }

    private static int Round(byte value) => (value * 15 + 127) / 255;
}
