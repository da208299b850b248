using System.Numerics;
using System.Runtime.Intrinsics;
using SkiaSharp;

namespace Yearlight.ContentBuilder.Drawing;

/// <summary>Shadows that parts of the body throw on others, and the one on the floor.</summary>
public sealed class CastShadow
{
    /// <summary>How far a shadow reaches, and how far behind the light a thing may lie and still be in it, in metres.</summary>
    private const float Reach = .26f, Nearest = .020f, Farthest = .22f;

    private readonly int _width;
    private readonly int _height;
    private readonly int _samples;
    private readonly float[] _dark;

    private CastShadow(int width, int height, int samples, float[] dark) =>
        (_width, _height, _samples, _dark) = (width, height, samples, dark);

    /// <summary>Walks from every pixel towards the sun over the depth picture.</summary>
    public static CastShadow Over(DepthCanvas canvas, int samples, Vector3 sun)
    {
        int width = canvas.View.Width / samples, height = canvas.View.Height / samples;
        var dark = new float[width * height];
        float metre = canvas.View.PixelsPerMetre, flat = new Vector2(sun.X, sun.Y).Length();
        var way = new Vector2(sun.X, -sun.Y) / flat * samples;
        // On its way to the sun, light rises so far above the samples to the right and below.
        (int X, int Y, float Rise)[] steps = [.. Enumerable.Range(1, (int)(metre / samples * Reach)).Select(step =>
            ((int)MathF.Floor(way.X * step), (int)MathF.Floor(way.Y * step), sun.Z / flat * samples / metre * step))];
        float highest = Highest(canvas);
        var area = canvas.Pixels(samples);
        for (int y = area.Top; y < area.Bottom; y++)
            for (int x = area.Left; x < area.Right; x++)
            {
                int middleX = x * samples + samples / 2, middleY = y * samples + samples / 2, at = canvas.Index(middleX, middleY);
                float depth = canvas.Depth[at];
                if (depth == DepthCanvas.Empty || Vector3.Dot(canvas.Normal[at], sun) < 0) continue;
                foreach (var (right, below, rise) in steps)
                {
                    if (depth + rise > highest || !canvas.Holds(middleX + right, middleY + below)) break;
                    float over = canvas.Depth[canvas.Index(middleX + right, middleY + below)] - (depth + rise);
                    if (over is <= Nearest or >= Farthest) continue;
                    dark[y * width + x] = 1;
                    break;
                }
            }
        return new(width, height, samples, Soften(dark, width, height, area));
    }

    private static float Highest(DepthCanvas canvas)
    {
        var highest = Vector256.Create(DepthCanvas.Empty);
        for (int at = 0; at < canvas.Area.Width * canvas.Area.Height; at += 8)
            highest = Vector256.Max(highest, Vector256.LoadUnsafe(ref canvas.Depth[at]));
        return Enumerable.Range(0, 8).Max(i => highest[i]);
    }

    /// <summary>Throws every sample along the sun onto the floor: feet stay joined to their shadow.</summary>
    public static Sprite OnFloor(DepthCanvas canvas, int samples, Vector3 sun)
    {
        var shadow = new Sprite(canvas.View, samples);
        for (int y = canvas.Area.Top; y < canvas.Area.Bottom; y++)
            for (int x = canvas.Area.Left; x < canvas.Area.Right; x++)
            {
                float depth = canvas.Depth[canvas.Index(x, y)];
                if (depth == DepthCanvas.Empty) continue;
                var point = canvas.View.World(x, y, depth);
                point -= sun * (MathF.Max(0, point.Y) / sun.Y);
                var pixel = canvas.View.Pixel(canvas.View.Warp(point with { Y = 0 }, out _)) / samples;
                for (int k = 0; k < 4; k++)
                {
                    int px = (int)pixel.X + (k & 1), py = (int)pixel.Y + (k >> 1);
                    if (px >= 0 && py >= 0 && px < shadow.Width && py < shadow.Height) shadow.Pixels[(py * shadow.Width + px) * 4 + 3] =
                        255;
                }
            }
        return shadow;
    }

    /// <summary>How dark a sample is: read smoothly, so that the border at one half is round.</summary>
    public float At(int x, int y)
    {
        float fx = Math.Clamp((x + .5f) / _samples - .5f, 0, _width - 1.001f),
            fy = Math.Clamp((y + .5f) / _samples - .5f, 0, _height - 1.001f);
        int ix = (int)fx, iy = (int)fy, i = iy * _width + ix;
        fx -= ix;
        fy -= iy;
        return (_dark[i] * (1 - fx) + _dark[i + 1] * fx) * (1 - fy) + (_dark[i + _width] * (1 - fx) + _dark[i + _width + 1] * fx) * fy;
    }

    /// <summary>Evens out single pixels.</summary>
    /// <param name="area">Where there may be any.</param>
    private static float[] Soften(float[] dark, int width, int height, SKRectI area)
    {
        var soft = new float[dark.Length];
        for (int y = Math.Max(1, area.Top - 1); y < Math.Min(height - 1, area.Bottom + 1); y++)
            for (int x = Math.Max(1, area.Left - 1); x < Math.Min(width - 1, area.Right + 1); x++)
            {
                int i = y * width + x;
                soft[i] = dark[i] * .4f + (dark[i - 1] + dark[i + 1] + dark[i - width] + dark[i + width]) * .15f;
            }
        return soft;
    }
}
