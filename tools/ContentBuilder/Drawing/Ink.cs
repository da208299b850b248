using System.Numerics;
using System.Runtime.Intrinsics;

namespace Yearlight.ContentBuilder.Drawing;

/// <summary>Turns depth, normals and surfaces into a cel drawing: flat tones, a back light, and ink along the edges.</summary>
public static class Ink
{
    /// <summary>Light below this value is shade, below the second one deep shade.</summary>
    private const float Terminator = .12f, DeepTerminator = -.42f;

    /// <summary>How far a surface has to turn to the filling light.</summary>
    private const float FillEdge = .42f;

    /// <summary>The smallest step in depth that is drawn as an edge, in metres.</summary>
    private const float Ledge = .008f;

    /// <summary>How many samples ink can need beyond the surfaces, up to the end of a pixel.</summary>
    /// <param name="samples">Samples per pixel and side.</param>
    public static int Reach(Lighting lighting, int samples) => (int)(lighting.Outline * samples) + 2 + samples;

    /// <param name="samples">Samples per pixel and side.</param>
    public static Sprite Draw(DepthCanvas canvas, int samples, Lighting lighting, Painter painter)
    {
        var (colours, lines) = (canvas.Colours, canvas.Lines);
        Array.Clear(lines, 0, canvas.Area.Width * canvas.Area.Height);
        Line(canvas, samples, lighting, lines);
        Colour(canvas, samples, lighting, painter, colours, lines);
        return Shrink(canvas, samples, colours);
    }

    /// <summary>Colours every sample: what ink covers like the ink, the rest by its light.</summary>
    private static void Colour(DepthCanvas canvas, int samples, Lighting lighting, Painter painter, uint[] colours, ushort[] lines)
    {
        float metre = canvas.View.PixelsPerMetre;
        var shadow = CastShadow.Over(canvas, samples, lighting.Sun);
        var gloss = Vector3.Normalize(lighting.Sun + Vector3.UnitZ);
        int rim = (int)MathF.Max(1, metre * lighting.RimWidth);
        var (rimX, rimY) = ((int)(lighting.RimFrom.X * rim), (int)(lighting.RimFrom.Y * rim));
        uint[] inks = [0, .. canvas.Surfaces.Select(s => Pack(s.Paint.Ink, s.Paint.Dye))];
        for (int y = canvas.Area.Top; y < canvas.Area.Bottom; y++)
        {
            float high = Math.Clamp((canvas.View.Foot.Y - y) / metre / 1.1f, 0, 1);
            var tint = Vector3.Lerp(lighting.Ground, Vector3.One, high * (2 - high));
            for (int x = canvas.Area.Left; x < canvas.Area.Right; x++)
            {
                int at = canvas.Index(x, y);
                float depth = canvas.Depth[at];
                if (depth == DepthCanvas.Empty || lines[at] != 0)
                {
                    colours[at] = inks[lines[at]];
                    continue;
                }
                var normal = canvas.Normal[at];
                var dab = painter.At(x, y);
                float light = Vector3.Dot(normal, lighting.Sun) + dab.Bias;
                bool dark = light < Terminator || dab.Bias <= 0 && shadow.At(x, y) > .5f;
                bool shining = !dark && dab.Paint.Shine > 0 && Vector3.Dot(normal, gloss) > 1 - .06f * dab.Paint.Shine;
                var colour = shining ? dab.Paint.Gloss : Tone(dab, light, dark);
                if (dab.Paint.Glow > 0) colour = Vector3.Lerp(colour, dab.Paint.Light, dab.Paint.Glow);
                else colour *= tint;
                if (lighting.Fill > 0 && dark && !dab.Ink && dab.Paint.Glow <= 0
                    && normal.X * lighting.FillFrom.X + normal.Y * lighting.FillFrom.Y > FillEdge)
                    colour = Vector3.Lerp(colour, (dab.Paint.Light * .6f + new Vector3(.25f)) * lighting.FillColour, lighting.Fill);
                // Back light: a band of even width along edges that face it.
                if (!dab.Ink && normal.X * lighting.RimFrom.X + normal.Y * lighting.RimFrom.Y > .45f
                    && canvas.DepthAt(x + rimX, y - rimY) < depth - .10f)
                    colour = Vector3.Lerp(colour, (dab.Paint.Light * .35f + new Vector3(.65f)) * lighting.RimColour * tint,
                        .85f * lighting.Rim);
                colours[at] = Pack(Vector3.Min(colour, Vector3.One), dab.Paint.Dye);
            }
        }
    }

    private static Vector3 Tone(in Dab dab, float light, bool dark)
    {
        if (dab.Ink) return dab.Paint.Ink;
        if (!dark) return dab.Paint.Light;
        return light < DeepTerminator ? dab.Paint.Deep : dab.Paint.Shade;
    }

    /// <summary>Finds edges between neighbours and stamps round dots on them, so that lines get soft ends and swell.</summary>
    private static void Line(DepthCanvas canvas, int samples, Lighting lighting, ushort[] lines)
    {
        var area = canvas.Area;
        int left = Math.Max(1, area.Left), right = area.Right - 1;
        for (int y = Math.Max(1, area.Top); y < area.Bottom - 1; y++)
            for (int x = left; x < right; x += 8)
            {
                // Most samples are like their neighbours, which is seen for eight at once.
                int first = canvas.Index(x, y);
                uint there = 255u >> Math.Max(0, 8 - right + x), beside = Edges(canvas, first, first + 1) & there,
                    below = Edges(canvas, first, first + area.Width) & there;
                for (uint edges = beside | below; edges != 0; edges &= edges - 1)
                {
                    int i = BitOperations.TrailingZeroCount(edges);
                    if ((beside >> i & 1) != 0) Line(x + i, y, first + i, first + i + 1, down: false);
                    if ((below >> i & 1) != 0) Line(x + i, y, first + i, first + i + area.Width, down: true);
                }
            }

        void Line(int x, int y, int here, int there, bool down)
        {
            float step = MathF.Abs(canvas.Depth[here] - canvas.Depth[there]);
            var (front, behind) = canvas.Depth[here] >= canvas.Depth[there] ? (here, there) : (there, here);
            float line = LineWidth(canvas, lighting, front, behind, step, down);
            if (line > 0) Stamp(canvas, lines, x, y, line * samples * .5f, (ushort)(canvas.Surface[front] + 1));
        }
    }

    /// <summary>A bit for each of eight samples that differs from its neighbour in depth or surface.</summary>
    private static uint Edges(DepthCanvas canvas, int here, int there)
    {
        Vector256<float> depth = Vector256.LoadUnsafe(ref canvas.Depth[here]), other = Vector256.LoadUnsafe(ref canvas.Depth[there]);
        uint apart = Vector256.GreaterThanOrEqual(Vector256.Abs(depth - other), Vector256.Create(Ledge)).ExtractMostSignificantBits();
        uint same = Vector128.Equals(Vector128.LoadUnsafe(ref canvas.Surface[here]), Vector128.LoadUnsafe(ref canvas.Surface[there]))
            .ExtractMostSignificantBits();
        uint empty = Vector256.Equals(Vector256.Max(depth, other), Vector256.Create(DepthCanvas.Empty)).ExtractMostSignificantBits();
        return (apart | ~same) & ~empty;
    }

    private static float LineWidth(DepthCanvas canvas, Lighting lighting, int front, int behind, float step, bool down)
    {
        var near = canvas.Normal[front];
        if (canvas.Depth[behind] == DepthCanvas.Empty)
        {
            // Only the way out counts, or the line along a thin pole would be beaded.
            var outward = new Vector2(near.X, near.Y) / MathF.Max(.1f, MathF.Sqrt(near.X * near.X + near.Y * near.Y));
            return lighting.Outline * (1 - .30f * Vector2.Dot(outward, new(lighting.Sun.X, lighting.Sun.Y)));
        }
        // Only the part of the step counts that the slopes of the two surfaces do not explain.
        var far = canvas.Normal[behind];
        float slope = MathF.Max(Steepness(near, down), Steepness(far, down));
        float jump = step - MathF.Min(8, 1.5f * slope) / canvas.View.PixelsPerMetre;
        float width = jump > Ledge ? lighting.Contour * Math.Clamp(.45f + jump * 9, .45f, 1) : 0;
        bool seam = canvas.Surfaces[canvas.Surface[front]].Group != canvas.Surfaces[canvas.Surface[behind]].Group;
        return seam ? MathF.Max(width, lighting.Seam) : width;
    }

    private static float Steepness(Vector3 normal, bool down) => MathF.Abs(down ? normal.Y : normal.X) / MathF.Max(normal.Z, .1f);

    private static void Stamp(DepthCanvas canvas, ushort[] lines, int x, int y, float radius, ushort ink)
    {
        int reach = (int)radius;
        float square = radius * radius;
        for (int row = Math.Max(canvas.Area.Top, y - reach); row <= Math.Min(canvas.Area.Bottom - 1, y + reach); row++)
            for (int column = Math.Max(canvas.Area.Left, x - reach); column <= Math.Min(canvas.Area.Right - 1, x + reach); column++)
                if ((column - x) * (column - x) + (row - y) * (row - y) <= square) lines[canvas.Index(column, row)] = ink;
    }

    /// <summary>Averages the samples of every pixel.</summary>
    private static Sprite Shrink(DepthCanvas canvas, int samples, uint[] colours)
    {
        var sprite = new Sprite(canvas.View, samples);
        uint all = (uint)(samples * samples);
        Span<int> dyes = stackalloc int[Dyes.Count];
        var area = canvas.Pixels(samples);
        for (int y = area.Top; y < area.Bottom; y++)
            for (int x = area.Left; x < area.Right; x++)
            {
                uint red = 0, green = 0, blue = 0, covered = 0;
                dyes.Clear();
                for (int row = 0; row < samples; row++)
                    foreach (uint colour in colours.AsSpan(canvas.Index(x * samples, y * samples + row), samples))
                    {
                        if (colour == 0) continue;
                        red += colour & 255;
                        green += colour >> 8 & 255;
                        blue += colour >> 16 & 255;
                        dyes[(int)(colour >> 24 & 127)]++;
                        covered++;
                    }
                if (covered == 0) continue;
                var pixel = sprite.Pixels.AsSpan((y * sprite.Width + x) * 4, 4);
                (pixel[0], pixel[1], pixel[2]) = ((byte)(red / all), (byte)(green / all), (byte)(blue / all));
                pixel[3] = covered == all ? (byte)(255 - Most(dyes)) : (byte)(covered * 255 / all);
            }
        return sprite;
    }

    private static int Most(ReadOnlySpan<int> counts)
    {
        int most = 0;
        for (int i = 1; i < counts.Length; i++)
            if (counts[i] > counts[most]) most = i;
        return most;
    }

    /// <summary>A sample's colour and dye in 31 bits; the highest one says that there is something.</summary>
    private static uint Pack(Vector3 colour, int dye)
    {
        colour *= 255;
        return (uint)colour.X | (uint)colour.Y << 8 | (uint)colour.Z << 16 | (uint)dye << 24 | 1u << 31;
    }
}
