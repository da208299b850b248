using System.Numerics;
using SkiaSharp;
using Yearlight.ContentBuilder.Drawing;

namespace Yearlight.ContentBuilder.Figures;

/// <summary>A fighter's face for lists, a wide one for the bars in a fight, and a half figure; all from the same model.</summary>
public sealed class Portraits(Fighter fighter, MoveSet moves)
{
    private readonly Pose _portrait = moves.Pose("portrait");

    /// <summary>The poses that portraits show.</summary>
    public static IEnumerable<Pose> Poses(MoveSet moves) => new[] { "portrait", "idle", "half" }.Where(moves.HasPose).Select(moves.Pose);

    private float HeadSize => fighter.Build.Head;

    /// <summary>160 x 160, on a ground of the people's colours.</summary>
    public SKBitmap Face()
    {
        var pose = Looking(_portrait, _portrait[Channel.Look], 2);
        return OnGround(Take(pose, Head(pose) - new Vector2(0, .02f), .43f * HeadSize, 160, 160, 1.5f));
    }

    /// <summary>300 x 120: eyes and brows, ready to fight.</summary>
    public SKBitmap Bar()
    {
        var pose = Looking(_portrait, _portrait[Channel.Look] - 14, 8);
        pose.Face = "angry";
        return OnGround(Take(pose, Head(pose) + new Vector2(.03f, -.022f) * HeadSize, .32f * HeadSize, 300, 120, 1.7f));
    }

    /// <summary>
    /// 1080 high, without a ground, and with the head in its middle: screens place all fighters alike by it. What goes on
    /// beyond the sides and the upper border fades away.
    /// </summary>
    public SKBitmap Half() => Half(HalfPose());

    /// <summary>The same after a lost fight: the eyes are shut, head and open hands hang.</summary>
    public SKBitmap Beaten()
    {
        var pose = HalfPose().Copy();
        pose[Channel.Look, 1] += 20;
        pose[Channel.Look, 2] += 6;
        pose[Channel.Spine, 1] += 10;
        foreach (bool right in new[] { true, false })
            if (pose[Channel.Grip[right]] < .5f) pose[Channel.Hand[right], 1] = Math.Min(pose[Channel.Hand[right], 1], -.55f);
        pose.Face = "hurt";
        return Half(pose);
    }

    private SKBitmap Half(Pose pose)
    {
        var head = Head(pose);
        float top = head.Y + .34f * HeadSize, height = top * .66f;
        var picture = Take(pose, new(head.X, top - height / 2), height, 1920, 1080, 4.2f);
        FadeBorders(picture);
        return WithoutEmptySides(picture);
    }

    /// <summary>Feathers slant for the ravens, waves run for the tide.</summary>
    public static void PaintGround(SKCanvas canvas, string people, int width, int height)
    {
        bool raven = people == "CORVAN";
        SKColor[] colours = raven ? [new(0x5a, 0x1c, 0x3c), new(0x16, 0x16, 0x38)] : [new(0xf4, 0xc2, 0x6a), new(0x1c, 0x7c, 0x88)];
        using var shader = SKShader.CreateLinearGradient(new(0, 0), new(width * .4f, height), colours, SKShaderTileMode.Clamp);
        using var ground = new SKPaint { Shader = shader };
        canvas.DrawRect(0, 0, width, height, ground);
        using var line = new SKPaint { Color = (raven ? new SKColor(0xd6, 0x34, 0x46) : new(0xff, 0xf0, 0xc8)).WithAlpha(70),
            IsAntialias = true };
        for (int i = 0; i < 7; i++)
        {
            using var path = raven ? Feather(i, width, height) : Wave(i, width, height);
            canvas.DrawPath(path, line);
        }
    }

    private static SKPath Feather(int i, int width, int height)
    {
        float x = width * (i - .5f) / 5f, thick = height * (.05f + .05f * (i % 3));
        using var builder = new SKPathBuilder();
        builder.AddPoly([new(x, height), new(x + height * .9f, 0), new(x + height * .9f + thick, 0), new(x + thick * 2.4f, height)], true);
        return builder.Detach();
    }

    private static SKPath Wave(int i, int width, int height)
    {
        float y = height * (.30f + i * .13f);
        using var builder = new SKPathBuilder();
        builder.MoveTo(0, y);
        builder.CubicTo(width * .3f, y - height * .25f, width * .55f, y + height * .25f, width, y - height * .08f);
        builder.LineTo(width, y - height * .05f);
        builder.CubicTo(width * .55f, y + height * .32f, width * .3f, y - height * .16f, 0, y + height * .05f);
        builder.Close();
        return builder.Detach();
    }

    private Pose HalfPose() => moves.HasPose("half") ? moves.Pose("half") : Looking(moves.Pose("idle"), _portrait[Channel.Look], 0);

    private static Pose Looking(Pose pose, float yaw, float lean)
    {
        var looking = pose.Copy();
        looking.Set(Channel.Look, yaw, lean, 0);
        return looking;
    }

    private Vector2 Head(Pose pose)
    {
        var head = Skeleton.Solve(fighter.Build, pose)[(int)Bone.Head].At(new(.015f, .11f, 0));
        return new(head.X, head.Y);
    }

    /// <param name="height">Metres from the upper to the lower border.</param>
    /// <param name="ink">Width of the outline in pixels.</param>
    private SKBitmap Take(Pose pose, Vector2 middle, float height, int pixelsWide, int pixelsHigh, float ink)
    {
        float pixelsPerMetre = pixelsHigh / height, halfWidth = pixelsWide / pixelsPerMetre / 2, halfHeight = height / 2;
        var room = new Room(halfWidth - middle.X, halfWidth + middle.X, halfHeight - middle.Y, halfHeight + middle.Y);
        var lighting = Lighting.Default with { Outline = ink, Contour = ink * .8f, Seam = ink * .5f, RimWidth = .022f,
            RimColour = new(1.34f, .94f, .46f), Fill = .5f, FillColour = new(.58f, .42f, .95f) };
        return Pictures.From(Photographer.Still(fighter, pose, new Shot(pixelsPerMetre * Shot.FighterHeight,
            room) { Lighting = lighting }.WithInkInPixels()));
    }

    private SKBitmap OnGround(SKBitmap figure)
    {
        var picture = Pictures.New(figure.Width, figure.Height);
        using var canvas = new SKCanvas(picture);
        PaintGround(canvas, fighter.People, figure.Width, figure.Height);
        canvas.DrawBitmap(figure, 0, 0, SKSamplingOptions.Default);
        return picture;
    }

    /// <summary>All but the lower border, on which the figure stands. Whoever ends below the upper one keeps his crown.</summary>
    private static void FadeBorders(SKBitmap picture)
    {
        const float softSide = 105;
        int width = picture.Width, height = picture.Height;
        var pixels = picture.GetPixelSpan();
        float softTop = pixels[..(width * 4)].ContainsAnyExcept((byte)0) ? 130 : 1;
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
            {
                float inside = Math.Min(Math.Min(x, width - 1 - x) / softSide, y / softTop);
                if (inside >= 1) continue;
                foreach (ref byte channel in pixels.Slice((y * width + x) * 4, 4)) channel = (byte)(channel * inside);
            }
    }

    /// <summary>As much goes at the one side as at the other, so that the middle stays where it is.</summary>
    private static SKBitmap WithoutEmptySides(SKBitmap picture)
    {
        int width = picture.Width, height = picture.Height, empty = width / 2;
        var pixels = picture.GetPixelSpan();
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
                if (pixels[(y * width + x) * 4 + 3] > 0) empty = Math.Min(empty, Math.Min(x, width - 1 - x));
        var trimmed = Pictures.New(width - 2 * empty, height);
        using var canvas = new SKCanvas(trimmed);
        canvas.DrawBitmap(picture, -empty, 0, SKSamplingOptions.Default);
        return trimmed;
    }
}
