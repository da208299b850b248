using Microsoft.Xna.Framework.Graphics;

namespace Yearlight.ScreenWalk;

/// <summary>Keeps each picture in its full size, and all of them small on one sheet: a row for each screen.</summary>
internal sealed class Album(string folder)
{
    private const int Shrink = 4, Gap = 8;

    private readonly List<(string Name, List<Task<Pixels>> Pictures)> _rows = [];

    /// <param name="picture">Tells the pictures of a row apart.</param>
    public void Add(string name, string picture, GraphicsDevice device)
    {
        (int width, int height) = (device.PresentationParameters.BackBufferWidth, device.PresentationParameters.BackBufferHeight);
        Pixels pixels = new(width, height);
        device.GetBackBufferData(pixels.Data);
        if (_rows.Count == 0 || _rows[^1].Name != name)
        {
            _rows.Add((name, []));
            Console.WriteLine($"{_rows.Count,3} {name}");
        }
        string file = Path.Combine(folder, $"{name}-{picture}.png");
        _rows[^1].Pictures.Add(Task.Run(() =>
        {
            pixels.Save(file);
            return pixels.Shrink(Shrink);
        }));
    }

    /// <summary>Answers the sheet's file, or that there is none.</summary>
    public string Bind()
    {
        if (_rows.Count == 0) return "No picture was taken.";
        List<Pixels[]> rows = _rows.ConvertAll(static row => Task.WhenAll(row.Pictures).Result);
        Pixels sheet = new(rows.Max(static row => row.Sum(static picture => picture.Width + Gap)), rows.Sum(static row => row.Max(static picture => picture.Height) + Gap));
        int top = 0;
        foreach (Pixels[] row in rows)
        {
            int left = 0;
            foreach (Pixels picture in row)
            {
                sheet.Paste(picture, left, top);
                left += picture.Width + Gap;
            }
            top += row.Max(static picture => picture.Height) + Gap;
        }
        string file = Path.Combine(folder, "sheet.png");
        sheet.Save(file);
        return file;
    }
}
