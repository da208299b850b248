using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Yearlight.Platform.Drawing;
using Yearlight.Platform.Drawing.Painting;
using Yearlight.Platform.Objects;

namespace Yearlight.Desktop.Drawing;

/// <summary>
/// Draws the world through its cameras: first what lies behind the fighters, then the fighters, then what lies before them.
/// Screen effects that spare the fighters come after the first part, the others at the end; without any, nothing is copied.
/// </summary>
internal sealed class WorldPainter(BrushDrawer drawer)
{
    private readonly Brush _brush = new();
    private readonly Brush _ground = new();
    private readonly Shot _shot = new();
    private readonly ScreenEffects _effects = new(drawer);

    /// <summary>Part of the window's resolution in which the world is drawn.</summary>
    public float Scale { get; set; } = 1;

    public void Paint(World world, int width, int height)
    {
        _shot.Gather(world);
        SetUp(_shot.Cameras, width, height);
        bool isDirect = _shot.Volumes.Count == 0 && Scale >= 1;
        (int Width, int Height) size = isDirect ? (width, height) : ((int)(width * Scale), (int)(height * Scale));
        Viewport frame = isDirect ? new Viewport(0, 0, width, height) : FrameIn(size);
        if (!isDirect) _effects.Begin(frame.Width, frame.Height);
        drawer.Device.Clear(Color.Black);
        drawer.Locks.Keep();                    // letters that come to the device now would end the part here
        PaintLayers(0, SortingLayers.EffectBackground, size, frame);
        if (!isDirect) _effects.Apply(_shot.Volumes, onlyStage: true);
        PaintLayers(SortingLayers.EffectBackground + 1, SortingLayers.EffectFront, size, frame);
        PaintLayers(SortingLayers.EffectFront + 1, int.MaxValue, size, frame);
        if (!isDirect) _effects.Finish(_shot.Volumes, FrameIn((width, height)));
    }

    private static void SetUp(IReadOnlyList<Camera> cameras, int width, int height)
    {
        for (int i = 0; i < cameras.Count; i++)
        {
            Camera camera = cameras[i];
            camera.ScreenSize = new(width, height);
            camera.Aspect = width * camera.Viewport.Width / Math.Max(1, height * camera.Viewport.Height);
        }
    }

    /// <summary>The part of a window that holds the picture. The bars beside it belong to no effect, or those would pull at its edges.</summary>
    private Viewport FrameIn((int Width, int Height) window) =>
        _shot.Cameras.Count == 1 ? ViewportOf(_shot.Cameras[0], window) : new Viewport(0, 0, window.Width, window.Height);

    private void PaintLayers(int from, int to, (int Width, int Height) size, Viewport frame)
    {
        for (int i = 0; i < _shot.Cameras.Count; i++)
        {
            Camera camera = _shot.Cameras[i];
            _brush.Clear();
            _shot.Paint(_brush, camera, from, to);
            Viewport view = ViewportOf(camera, size);
            drawer.Device.Viewport = new Viewport(view.X - frame.X, view.Y - frame.Y, view.Width, view.Height);
            if (from == 0 && camera.Background is { } colour) Fill(colour);
            drawer.Draw(_brush, ToPixels(camera, drawer.Device.Viewport));
        }
        drawer.Device.Viewport = new Viewport(0, 0, frame.Width, frame.Height);
    }

    private static Viewport ViewportOf(Camera camera, (int Width, int Height) size)
    {
        Area part = camera.Viewport;
        int left = (int)MathF.Round(part.X * size.Width), right = (int)MathF.Round(part.Right * size.Width);
        int top = (int)MathF.Round((1 - part.Top) * size.Height), bottom = (int)MathF.Round((1 - part.Y) * size.Height);
        return new Viewport(left, top, Math.Max(1, right - left), Math.Max(1, bottom - top));
    }

    /// <summary>Clearing would ignore the viewport, so the colour is drawn.</summary>
    private void Fill(Colour colour)
    {
        Viewport view = drawer.Device.Viewport;
        _ground.Clear();
        _ground.Draw(Shapes.Sheet, Shapes.Square, new Area(0, 0, view.Width, view.Height), colour);
        drawer.Draw(_ground, Matrix.Identity);
    }

    /// <summary>From the world into a view, y down.</summary>
    internal static Matrix ToPixels(Camera camera, in Viewport view)
    {
        System.Numerics.Vector3 middle = camera.Transform.Position;
        float scale = view.Height / (2 * camera.OrthographicSize);
        Matrix matrix = Matrix.CreateTranslation(-middle.X - camera.Shake.X, -middle.Y - camera.Shake.Y, 0);
        matrix *= Matrix.CreateScale(scale, -scale, 1);
        return matrix * Matrix.CreateTranslation(view.Width / 2f, view.Height / 2f, 0);
    }
}
