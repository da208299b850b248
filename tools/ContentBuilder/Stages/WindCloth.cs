using System.Numerics;
using Yearlight.ContentBuilder.Drawing;
using static System.MathF;

namespace Yearlight.ContentBuilder.Stages;

/// <summary>
/// Cloth in the wind as a strip of frames. Every point of the picture is traced back to its place on the cloth (u across, v down,
/// both from 0 to 1), so that folds and hems stay crisp.
/// </summary>
public abstract class WindCloth(string light, string dark, string trim, float width, float height)
{
    public const int Frames = 8;

    private const float PixelsPerUnit = 80;

    private static readonly Dictionary<string, string> Signs = new()
    {
        ["feather"] = "M-.9 -.5 C-.5 .5 .4 .9 1 .9 C.9 .2 .3 -.6 -.9 -.5Z M-.9 -.5 L-1.2 -.9 L-1.1 -.9 L-.7 -.5Z",
        ["wave"] = "M-1 -.5 C-.9 .6 .3 1.1 .8 .3 C1 -.2 .5 -.4 .3 -.1 C.5 -.1 .5 .2 .2 .25 C-.2 .3 -.4 -.2 -.2 -.5Z M-1 -.62 L1 -.62 L1 -.8 L-1 -.8Z",
    };

    protected float Width => width;
    protected float Height => height;

    /// <summary>Left, bottom, right and top of the picture.</summary>
    protected abstract Vector4 Box { get; }

    /// <summary>The middle of the sign on the cloth, and its size.</summary>
    protected abstract (Vector2 At, float Size) Sign { get; }

    /// <param name="sign">"feather", "wave" or nothing.</param>
    public UnitCanvas Paint(string sign = "")
    {
        float frameWidth = Round((Box.Z - Box.X) * PixelsPerUnit) / PixelsPerUnit;
        return Props.Strip(Frames, Box.X, Box.Y, Box.Z, Box.W, PixelsPerUnit, (canvas, frame) =>
        {
            float time = frame * 2 * PI / Frames, left = frame * frameWidth;
            canvas.Pixels(canvas.Left + left, canvas.Bottom, canvas.Left + left + canvas.Width / Frames, canvas.Top, (x, y) =>
                At(x - left, y, time), 3);
            if (!Signs.TryGetValue(sign, out var outline)) return;
            var middle = Place(Sign.At, time);
            canvas.Svg(trim, outline, middle.X, middle.Y, Sign.Size);
        });
    }

    /// <summary>Where the wind moves a point of the cloth.</summary>
    protected abstract Vector2 Place(Vector2 cloth, float time);

    /// <summary>One step nearer to the point of the cloth that is seen at x, y.</summary>
    protected abstract Vector2 Trace(float x, float y, Vector2 guess, float time);

    /// <summary>Folds run through the cloth as waves from -1 to 1.</summary>
    protected abstract float Fold(Vector2 cloth, float time);

    /// <summary>Whether the notch of the free end is cut out here.</summary>
    protected abstract bool IsNotch(Vector2 cloth);

    protected abstract bool IsHem(Vector2 cloth);

    private Vector4 At(float x, float y, float time)
    {
        var cloth = new Vector2(x / width, -y / height);
        for (int round = 0; round < 5; round++) cloth = Trace(x, y, cloth, time);
        if (cloth.X is < 0 or > 1 || cloth.Y is < 0 or > 1 || IsNotch(cloth)) return default;
        bool hem = IsHem(cloth);
        float fold = Fold(cloth, time), shade = fold < -.25f ? hem ? .35f : 1 : fold > .93f ? -.12f : 0;
        return new(Vector3.Lerp(Colours.Parse(hem ? trim : light), Colours.Parse(dark), shade), 1);
    }
}
