using System.Numerics;

namespace Yearlight.ContentBuilder.Drawing;

/// <summary>
/// Looks at the scene from +z. Perspective scales things towards the lens before they are drawn, so all rays stay parallel.
/// </summary>
public sealed class CameraView(int width, int height, float pixelsPerMetre, Vector2 foot, float lens, Vector2 eye)
{
    public int Width => width;
    public int Height => height;
    public float PixelsPerMetre => pixelsPerMetre;

    /// <summary>The pixel of the world's origin.</summary>
    public Vector2 Foot => foot;

    /// <summary>Moves a point of the world to where perspective shows it.</summary>
    public Vector3 Warp(Vector3 point, out float scale)
    {
        scale = lens / MathF.Max(.3f, lens - point.Z);
        return new(eye.X + (point.X - eye.X) * scale, eye.Y + (point.Y - eye.Y) * scale, point.Z);
    }

    public Vector2 Pixel(Vector3 warped) => new(foot.X + warped.X * pixelsPerMetre, foot.Y - warped.Y * pixelsPerMetre);

    /// <summary>The point of the world behind a sample of known depth.</summary>
    public Vector3 World(int x, int y, float depth)
    {
        float scale = (lens - depth) / lens;
        float warpedX = (x + .5f - foot.X) / pixelsPerMetre;
        float warpedY = (foot.Y - y - .5f) / pixelsPerMetre;
        return new(eye.X + (warpedX - eye.X) * scale, eye.Y + (warpedY - eye.Y) * scale, depth);
    }
}
