namespace Yearlight.App.Selection;

/// <summary>The measures of a face list.</summary>
public sealed record FaceListLook
{
    public int Columns { get; init; } = 10;

    /// <summary>The visible part.</summary>
    public Vector2 View { get; init; }

    /// <summary>The middle of the first face, from the upper left corner.</summary>
    public Vector2 First { get; init; }

    /// <summary>From one face to the next, and from one row to the next.</summary>
    public Vector2 Step { get; init; }

    /// <summary>Size of a face without the focus.</summary>
    public float FaceScale { get; init; } = 0.8f;

    /// <summary>How far each row stands to the left of the one above.</summary>
    public float Lean { get; init; }

    /// <summary>Lies on a mirrored side: the first face must still be the left one for the player.</summary>
    public bool IsMirrored { get; init; }

    /// <summary>Places that are shown even where nobody stands.</summary>
    public int Cells { get; init; }

    public bool ShowsStars { get; init; }

    public string FocusFrame { get; init; } = "focus";

    /// <summary>Where the rows begin when so few faces are to stand in the middle of the view.</summary>
    public Vector2 CornerOfFew(int faces)
    {
        int rows = (faces + Columns - 1) / Columns, free = Math.Max(0, Columns - faces);
        return new((IsMirrored ? -free : free) * Step.X / 2, MathF.Max(0, View.Y / 2 - First.Y - (rows - 1) * Step.Y / 2));
    }

    public Vector2 PlaceOf(int column) => First + new Vector2(Step.X * (IsMirrored ? Columns - 1 - column : column), 0);
}
