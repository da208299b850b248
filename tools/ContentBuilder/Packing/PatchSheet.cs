using System.Security.Cryptography;
using Yearlight.ContentBuilder.Drawing;

namespace Yearlight.ContentBuilder.Packing;

/// <summary>Collects cut pictures and lays their patches out on one sheet. Equal pictures are stored once.</summary>
/// <param name="scale">How much larger than on the sheet a game draws the patches.</param>
public sealed class PatchSheet(int scale = 1)
{
    /// <summary>Patches begin at multiples of this many pixels.</summary>
    private const int Step = 4;

    private readonly List<Patch[]> _pictures = [];
    private readonly Dictionary<string, int> _known = [];

    /// <summary>The number of the picture.</summary>
    public int Add(Patch[] picture)
    {
        string content = Fingerprint(picture);
        if (_known.TryGetValue(content, out int known)) return known;
        _pictures.Add(picture);
        return _known[content] = _pictures.Count - 1;
    }

    /// <summary>Cuts pictures, writes their sheet, and returns what <see cref="Pack"/> says of them.</summary>
    public static int[][][] Write(string file, IReadOnlyList<Sprite> sprites, int scale = 1)
    {
        var sheet = new PatchSheet(scale);
        int[] numbers = [.. Cores.Map(sprites, PatchCutter.Cut).Select(sheet.Add)];
        var (width, height, pixels, pictures) = sheet.Pack();
        PngFile.Write(file, width, height, pixels);
        return [.. numbers.Select(number => pictures[number])];
    }

    /// <summary>
    /// The sheet, and for every picture its patches as x, y, width, height on the sheet and left, top from the pivot.
    /// </summary>
    public (int Width, int Height, byte[] Pixels, int[][][] Pictures) Pack()
    {
        var patches = _pictures.SelectMany(p => p).OrderByDescending(p => p.Height).ThenByDescending(p => p.Width).ToArray();
        int width = WidthFor(patches);
        var places = Place(patches, width, out int height);
        var pixels = new byte[width * height * 4];
        foreach (var (patch, (left, top)) in places)
            for (int row = 0; row < patch.FullHeight; row++)
                patch.Pixels.AsSpan(row * patch.FullWidth * 4, patch.FullWidth * 4).CopyTo(pixels.AsSpan(((top + row) * width + left) * 4));
        int[] Entry(Patch p) => [places[p].Left + Patch.Border, places[p].Top + Patch.Border, p.Width, p.Height, p.X * scale, p.Y * scale];
        return (width, height, pixels, [.. _pictures.Select(picture => picture.Select(Entry).ToArray())]);
    }

    /// <summary>The other way round: the pictures of a written sheet.</summary>
    public static Patch[][] Unpack(int width, byte[] pixels, int[][][] pictures, int scale) =>
        [.. pictures.Select(picture => picture.Select(entry => Take(width, pixels, entry, scale)).ToArray())];

    private static Patch Take(int width, byte[] pixels, int[] entry, int scale)
    {
        var patch = new Patch(entry[4] / scale, entry[5] / scale, entry[2], entry[3], new byte[(entry[2] + 2) * (entry[3] + 2) * 4]);
        for (int row = 0; row < patch.FullHeight; row++)
            pixels.AsSpan(((entry[1] - Patch.Border + row) * width + entry[0] - Patch.Border) * 4, patch.FullWidth * 4)
                .CopyTo(patch.Pixels.AsSpan(row * patch.FullWidth * 4));
        return patch;
    }

    /// <summary>About as wide as it gets high.</summary>
    private static int WidthFor(Patch[] patches)
    {
        int square = (int)Math.Sqrt(patches.Sum(p => (long)p.FullWidth * p.FullHeight) * 1.05);
        int widest = patches.Length > 0 ? patches.Max(p => p.FullWidth) : 0;
        return (Math.Max(square, widest) / Step + 1) * Step;
    }

    /// <summary>Lays every patch where its top edge comes to lie highest, tall ones first.</summary>
    private static Dictionary<Patch, (int Left, int Top)> Place(Patch[] patches, int width, out int height)
    {
        var skyline = new int[width / Step];
        var places = new Dictionary<Patch, (int, int)>(ReferenceEqualityComparer.Instance);
        foreach (var patch in patches)
        {
            int steps = (patch.FullWidth + Step - 1) / Step, top = int.MaxValue, at = 0;
            for (int x = 0; x + steps <= skyline.Length; x++)
            {
                int y = 0;
                for (int i = x; i < x + steps && y < top; i++) y = Math.Max(y, skyline[i]);
                if (y < top) (top, at) = (y, x);
            }
            places[patch] = (at * Step, top);
            Array.Fill(skyline, top + patch.FullHeight, at, steps);
        }
        height = Math.Max(Step, (skyline.Max() + Step - 1) / Step * Step);
        return places;
    }

    private static string Fingerprint(Patch[] picture)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var patch in picture)
        {
            hash.AppendData(BitConverter.GetBytes(patch.X));
            hash.AppendData(BitConverter.GetBytes(patch.Y));
            hash.AppendData(BitConverter.GetBytes(patch.Width));
            hash.AppendData(patch.Pixels);
        }
        return Convert.ToHexString(hash.GetHashAndReset());
    }
}
