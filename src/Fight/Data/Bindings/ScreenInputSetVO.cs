namespace Yearlight.Data.Bindings;

/// <summary>Where one control lies on the touch screen.</summary>
public sealed class ScreenInputSetVO
{
    /// <summary>From the corner that the control belongs to.</summary>
    public Vector2 offset { get; set; }

    /// <summary>Side length.</summary>
    public float size { get; set; }

    public float alpha { get; set; }
}
