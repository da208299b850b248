namespace Yearlight.Platform.Ui;

/// <summary>A kind of text in the theme: its font and its size in canvas units.</summary>
public sealed record TextStyle(string Font, float Size)
{
    /// <summary>From the middle of a line down to its base line, for a font of size 1.</summary>
    public float BaseLine => Font == "display" ? 0.345f : 0.365f;
}
