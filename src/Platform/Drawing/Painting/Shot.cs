using System.Numerics;
using Yearlight.Platform.Drawing.Screen;
using Yearlight.Platform.Objects;

namespace Yearlight.Platform.Drawing.Painting;

/// <summary>
/// What is to be seen in one frame: everything visible in drawing order, the cameras and the screen effects.
/// One walk through the world gathers it; each camera then paints its part.
/// </summary>
public sealed class Shot
{
    private static readonly Comparison<Item> Order = Compare;

    private readonly List<Item> _items = [];
    private readonly List<Camera> _cameras = [];
    private readonly List<PostVolume> _volumes = [];
    private Item[] _sorted = [];
    private BaseLight? _light;

    /// <summary>In the order in which they draw.</summary>
    public IReadOnlyList<Camera> Cameras => _cameras;

    /// <summary>Volumes with a weight, the lowest priority first.</summary>
    public IReadOnlyList<PostVolume> Volumes => _volumes;

    public void Gather(World world)
    {
        _items.Clear();
        _cameras.Clear();
        _volumes.Clear();
        _light = null;
        IReadOnlyList<SceneObject> roots = world.Roots;
        for (int i = 0; i < roots.Count; i++) Gather(roots[i], Matrix3x2.Identity, 0);
        Sort();
        if (_cameras.Count > 1) _cameras.Sort(static (one, other) => one.Depth.CompareTo(other.Depth));
        if (_volumes.Count > 1) _volumes.Sort(static (one, other) => one.Priority.CompareTo(other.Priority));
    }

    /// <summary>Paints what lies on the camera's layers, in a range of sorting layers.</summary>
    public void Paint(Brush brush, Camera camera, int fromLayer = 0, int toLayer = int.MaxValue)
    {
        Vector3 middle = camera.Transform.Position;
        brush.View = new View(new Vector2(middle.X, middle.Y), new Vector2(camera.OrthographicSize * camera.Aspect, camera.OrthographicSize));
        Colour shade = _light?.Shade ?? Colour.White;
        for (int i = 0; i < _items.Count; i++)
        {
            ref readonly Item item = ref _sorted[i];
            SceneRenderer renderer = item.Renderer;
            if (renderer.SortingLayer < fromLayer || renderer.SortingLayer > toLayer || (camera.LayerMask >> renderer.Owner.Layer & 1) == 0) continue;
            brush.Place = item.Place;
            brush.Material = renderer.Material;
            brush.Colour = renderer.IsLit ? renderer.Colour * shade : renderer.Colour;
            renderer.Paint(brush);
        }
    }

    private void Gather(SceneObject node, in Matrix3x2 parent, float z)
    {
        if (!node.ActiveSelf) return;
        Matrix3x2 place = node.Transform.LocalMatrix() * parent;
        z += node.Transform.LocalPosition.Z;
        IReadOnlyList<Component> components = node.Components;
        for (int i = 0; i < components.Count; i++)
        {
            Component component = components[i];
            if (!component.IsEnabled) continue;
            if (component is SceneRenderer renderer) _items.Add(new Item(renderer, place, z, _items.Count));
            else Note(component);
        }
        IReadOnlyList<SceneObject> children = node.Children;
        for (int i = 0; i < children.Count; i++) Gather(children[i], place, z);
    }

    private void Note(Component component)
    {
        switch (component)
        {
            case Camera camera: _cameras.Add(camera); break;
            case PostVolume { Weight: > 0, Profile: not null } volume: _volumes.Add(volume); break;
            case BaseLight light: _light = light; break;
        }
    }

    private static int Compare(Item one, Item other)
    {
        int order = one.Rank.CompareTo(other.Rank);
        if (order != 0) return order;
        order = other.Z.CompareTo(one.Z);       // far things first
        return order != 0 ? order : one.Number.CompareTo(other.Number);
    }

    private void Sort()
    {
        if (_sorted.Length < _items.Count) _sorted = new Item[Math.Max(256, _items.Count * 2)];
        _items.CopyTo(_sorted);
        _sorted.AsSpan(0, _items.Count).Sort(Order);
        Array.Clear(_sorted, _items.Count, _sorted.Length - _items.Count);
    }

    private readonly record struct Item(SceneRenderer Renderer, Matrix3x2 Place, float Z, int Number)
    {
        /// <summary>Sorting layer, then order, as one number.</summary>
        public readonly long Rank = ((long)Renderer.SortingLayer << 32) + Renderer.SortingOrder;
    }
}
