using Yearlight.Platform.Drawing.Painting;

namespace Yearlight.ScreenWalk;

/// <summary>A picture without cover: four bytes for each place, row by row.</summary>
internal sealed class Pixels(int width, int height)
{
    public int Width => width;

    public int Height => height;

    public byte[] Data { get; } = new byte[width * height * 4];

    /// <summary>So many times smaller; each place is the mean of those that it stands for.</summary>
    public Pixels Shrink(int times)
    {
        Pixels small = new(width / times, height / times);
        for (int y = 0; y < small.Height; y++)
            for (int x = 0; x < small.Width; x++)
                for (int colour = 0; colour < 3; colour++)
                {
                    int sum = 0;
                    for (int down = 0; down < times; down++)
                        for (int right = 0; right < times; right++) sum += Data[((y * times + down) * width + x * times + right) * 4 + colour];
                    small.Data[(y * small.Width + x) * 4 + colour] = (byte)(sum / (times * times));
                }
        return small;
    }

    public void Paste(Pixels other, int left, int top)
    {
        for (int y = 0; y < other.Height; y++) other.Data.AsSpan(y * other.Width * 4, other.Width * 4).CopyTo(Data.AsSpan(((top + y) * width + left) * 4));
    }

    public void Save(string file)
    {
        for (int i = 3; i < Data.Length; i += 4) Data[i] = 255;
        File.WriteAllBytes(file, PngWriter.Write(width, height, Data));
    }
}
