using System.Numerics;
using Yearlight.ContentBuilder.Drawing;

namespace Yearlight.ContentBuilder.Figures;

/// <summary>How a fighter's eyes and brows differ from the shared ones. All sizes are relative, angles in degrees.</summary>
public sealed record EyeShape
{
    /// <summary>The middle of an eye, and of a brow, in the coordinates of the face.</summary>
    private static readonly Vector2 Eye = new(.037f, .068f), Brow = new(.037f, .107f);

    private float Wide { get; init; } = 1;
    private float Tall { get; init; } = 1;

    /// <summary>Lifts the outer corners.</summary>
    private float Slant { get; init; }
    private float Iris { get; init; } = 1;
    private float Lid { get; init; } = 1;
    private float Thick { get; init; } = 1;
    private float Tilt { get; init; }

    /// <summary>How much higher the brows lie, in metres.</summary>
    private float High { get; init; }

    /// <summary>Reads `eyes wide= tall= slant= iris= lid= brow=thickness,tilt,height`.</summary>
    public static EyeShape Read(DataLine line)
    {
        float[] brow = line.Has("brow") ? line.Numbers("brow") : [1, 0, 0];
        return new()
        {
            Wide = line.Number("wide", 1),
            Tall = line.Number("tall", 1),
            Slant = line.Number("slant"),
            Iris = line.Number("iris", 1),
            Lid = line.Number("lid", 1),
            Thick = brow[0],
            Tilt = brow[1],
            High = brow[2],
        };
    }

    /// <summary>The outline of a painted part, and the widths of its stroke.</summary>
    public (Vector2[] Points, float[] Widths) Fit(string part, Vector2[] points, float[] widths) => part switch
    {
        "eye" => (Turn(points, Eye, new(Wide, Tall), Slant), [.. widths.Select(w => w * Lid)]),
        "iris" => (Turn(points, Eye, new(Iris), 0), widths),
        "brow" => ([.. Turn(points, Brow, Vector2.One, Tilt).Select(p => p + new Vector2(0, High))], [.. widths.Select(w => w * Thick)]),
        _ => throw new InvalidDataException($"a face has no part '{part}'"),
    };

    private static Vector2[] Turn(Vector2[] points, Vector2 middle, Vector2 size, float degrees)
    {
        var turn = Matrix3x2.CreateScale(size, middle) * Matrix3x2.CreateRotation(degrees * MathF.PI / 180, middle);
        return [.. points.Select(p => Vector2.Transform(p, turn))];
    }
}
