namespace Yearlight.App.Kit;

/// <summary>A ground that leans with the interface and changes its colour from the upper to the lower edge.</summary>
/// <param name="lean">How far the upper edge lies to the right of the lower one; negative leans the other way.</param>
public sealed class LeaningShade(float lean) : UiNode
{
    /// <summary>Height of a stripe of one colour: too low to be seen as one.</summary>
    private const float Stripe = 5;

    /// <summary>More than any window has beside or below the canvas.</summary>
    private const float Beyond = 2000;

    public Colour Upper { get; set; }

    public Colour Lower { get; set; }

    /// <summary>Goes on to the left and, in the lower colour, below: for windows that are wider or higher than the canvas.</summary>
    public bool GoesOn { get; init; }

    protected override void Paint(UiPainter painter)
    {
        float end = -Beyond / Size.Y;
        if (GoesOn) painter.Fill(Left(0), Right(0), Right(end), Left(end), Lower);
        int stripes = (int)(Size.Y / Stripe) + 2;
        for (int i = 0; i < stripes; i++)
        {
            float high = 1 - i / (float)stripes, low = 1 - (i + 1f) / stripes;
            painter.Fill(Left(high), Right(high), Right(low), Left(low), Colour.Lerp(Upper, Lower, i / (stripes - 1f)));
        }
    }

    private Vector2 Left(float up) => Edge(up) - new Vector2(GoesOn ? Beyond : 0, 0);

    private Vector2 Right(float up) => Edge(up) + new Vector2(Size.X - MathF.Abs(lean), 0);

    private Vector2 Edge(float up) => Corner + new Vector2(lean > 0 ? lean * up : -lean * (1 - up), Size.Y * up);
}
