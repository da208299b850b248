using System.Numerics;
using Yearlight.Platform.Objects;

namespace Yearlight.Platform.Drawing;

/// <summary>Shows the part of the world around its object. Several cameras draw over each other in the order of their depth.</summary>
public sealed class Camera : Component
{
    /// <summary>Half the visible height in units.</summary>
    public float OrthographicSize { get; set; } = 4;

    /// <summary>Where on the window it draws, from 0 to 1, y up; the rest stays black.</summary>
    public Area Viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>A bit for each object layer that it shows.</summary>
    public uint LayerMask { get; set; } = uint.MaxValue;

    /// <summary>Higher ones draw later.</summary>
    public int Depth { get; set; }

    /// <summary>Fills its viewport first; an overlay leaves it out.</summary>
    public Colour? Background { get; set; }

    /// <summary>Moves the picture, not the camera: a shake that parallax and following do not notice.</summary>
    public Vector2 Shake { get; set; }

    /// <summary>Width of its picture through the height; the desktop sets it from the window and the viewport.</summary>
    public float Aspect { get; set; } = 16 / 9f;

    /// <summary>Pixels of the window, set by the desktop.</summary>
    public Vector2 ScreenSize { get; set; } = new(1280, 720);

    /// <summary>0 to 1 inside the viewport, y up.</summary>
    public Vector2 WorldToViewport(Vector3 point)
    {
        Vector3 middle = Transform.Position;
        return new Vector2((point.X - middle.X) / (2 * OrthographicSize * Aspect) + 0.5f, (point.Y - middle.Y) / (2 * OrthographicSize) + 0.5f);
    }

    /// <summary>Pixels of the window, y up.</summary>
    public Vector2 WorldToScreen(Vector3 point) =>
        (new Vector2(Viewport.X, Viewport.Y) + WorldToViewport(point) * new Vector2(Viewport.Width, Viewport.Height)) * ScreenSize;
}
