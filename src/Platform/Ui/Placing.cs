using System.Numerics;

namespace Yearlight.Platform.Ui;

/// <summary>Short words for layouts.</summary>
public static class Placing
{
    /// <summary>Places the upper left corner, counted from the parent's upper left corner to the right and downwards.</summary>
    public static T At<T>(this T node, float x, float y) where T : UiNode
    {
        node.Anchor = new(0, 1);
        node.Position = new Vector2(x, -y) + new Vector2(node.Pivot.X, node.Pivot.Y - 1) * node.Size;
        return node;
    }

    /// <summary>Gives the node its size and places its upper left corner.</summary>
    public static T At<T>(this T node, float x, float y, float width, float height) where T : UiNode => node.Sized(width, height).At(x, y);

    public static T Sized<T>(this T node, float width, float height) where T : UiNode
    {
        node.Size = new(width, height);
        return node;
    }

    /// <summary>Places the pivot, counted from the parent's middle, upwards.</summary>
    public static T Middle<T>(this T node, float x = 0, float y = 0) where T : UiNode
    {
        node.Anchor = new(0.5f);
        node.Position = new(x, y);
        return node;
    }

    /// <summary>As large as the parent, whatever size that takes.</summary>
    public static T Filling<T>(this T node) where T : UiNode
    {
        node.Fills = true;
        return node.Middle();
    }

    /// <summary>
    /// Keeps to an edge or a corner of the window, whatever its proportions: (0.5, 1) is the upper edge, (0, 0) the lower left corner.
    /// What shall stay within the picture instead is simply placed on its screen.
    /// </summary>
    public static T AtEdge<T>(this T node, float x, float y) where T : UiNode
    {
        node.IsOnWindow = true;
        node.Pivot = node.Anchor = new(x, y);
        node.Position = default;
        return node;
    }

    /// <summary>From one side of the window to the other.</summary>
    /// <param name="y">Of the upper edge, counted from the parent's downwards.</param>
    public static T Across<T>(this T node, float y, float height) where T : UiNode
    {
        node.SpansWindow = true;
        node.Size = new(0, height);
        node.Anchor = node.Pivot = new(0.5f, 1);
        node.Position = new(0, -y);
        return node;
    }

    /// <summary>The point about which the node turns and grows. Say it before the place.</summary>
    public static T Around<T>(this T node, float x, float y) where T : UiNode
    {
        node.Pivot = new(x, y);
        return node;
    }

    public static T Named<T>(this T node, string name) where T : UiNode
    {
        node.Name = name;
        return node;
    }

    public static T Hidden<T>(this T node, bool hidden = true) where T : UiNode
    {
        node.ActiveSelf = !hidden;
        return node;
    }

    public static T OnClick<T>(this T node, Action call) where T : UiNode
    {
        node.Clicked += call;
        return node;
    }
}
