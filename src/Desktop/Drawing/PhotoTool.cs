using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Yearlight.Engine.Utils;
using Yearlight.Platform.Assets;
using Yearlight.Platform.Drawing;
using Yearlight.Platform.Drawing.Painting;
using Yearlight.Platform.Objects;

namespace Yearlight.Desktop.Drawing;

/// <summary>Takes pictures of single objects of a world, whole and with nothing around them. What they show has to be on the device.</summary>
internal sealed class PhotoTool(BrushDrawer drawer, World world)
{
    private const int Side = 500;
    private const string Layer = "PhotoLayer";

    private readonly Brush _brush = new();
    private readonly Shot _shot = new();

    /// <summary>Nothing for an object that shows nothing.</summary>
    public Picture? TakePhotoTexture2D(SceneObject? obj)
    {
        if (obj == null) return null;
        (SceneObject Part, int Layer)[] parts = [.. Tree(obj).Select(static part => (part, part.Layer))];
        LayerHelper.SetLayerRecursively(obj, PhotoLayer());
        try
        {
            _shot.Gather(world);
            return CameraFor() is { } camera ? CaptureCamera(camera, obj.Name) : null;
        }
        finally
        {
            foreach ((SceneObject part, int layer) in parts) part.Layer = layer;
        }
    }

    public Sprite? TakePhotoSprite(SceneObject? obj) => TakePhotoTexture2D(obj) is { } picture ? Sprite.Whole(picture) : null;

    private static IEnumerable<SceneObject> Tree(SceneObject obj) => obj.Children.SelectMany(Tree).Prepend(obj);

    /// <summary>The last layer, unless one is called so already.</summary>
    private int PhotoLayer()
    {
        if (world.Layers.Number(Layer) < 0) world.Layers.SetName(Layers.Count - 1, Layer);
        return world.Layers.Number(Layer);
    }

    /// <summary>A camera that just holds all that is on the layer.</summary>
    private Camera? CameraFor()
    {
        Camera camera = new() { LayerMask = 1u << PhotoLayer(), Aspect = 1 };
        SceneObject owner = new("CameraPhoto", camera);
        Paint(camera);
        if (_brush.QuadCount == 0) return null;
        System.Numerics.Vector3 pMin = _brush.Vertices[0].Place, pMax = pMin;
        foreach (ref readonly Vertex corner in _brush.Vertices)
            (pMin, pMax) = (System.Numerics.Vector3.Min(pMin, corner.Place), System.Numerics.Vector3.Max(pMax, corner.Place));
        owner.Transform.Position = (pMin + pMax) / 2;
        camera.OrthographicSize = Math.Max(pMax.X - pMin.X, pMax.Y - pMin.Y) / 2;
        return camera;
    }

    private Picture CaptureCamera(Camera camera, string name)
    {
        Paint(camera);
        using RenderTarget2D photo = new(drawer.Device, Side, Side);
        drawer.Device.SetRenderTarget(photo);
        drawer.Device.Clear(Color.Transparent);
        drawer.Draw(_brush, WorldPainter.ToPixels(camera, drawer.Device.Viewport));
        drawer.Device.SetRenderTarget(null);
        byte[] pixels = new byte[Side * Side * 4];
        photo.GetData(pixels);
        return new Picture(name, () => PngWriter.Write(Side, Side, pixels));
    }

    private void Paint(Camera camera)
    {
        _brush.Clear();
        _shot.Paint(_brush, camera);
    }
}
