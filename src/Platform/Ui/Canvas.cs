using System.Numerics;
using Yearlight.Platform.Objects;

namespace Yearlight.Platform.Ui;

/// <summary>
/// Carries a tree of nodes on a scene object, above the world. It is 1280 x 720 units large, and longer at one side
/// in a window of other proportions.
/// </summary>
/// <param name="order">Canvases with a higher order lie in front.</param>
public sealed class Canvas(UiNode content, int order = 0) : Component
{
    /// <summary>What every layout is made for.</summary>
    public static readonly Vector2 Standard = new(1280, 720);

    public int Order => order;

    /// <summary>As large as the canvas.</summary>
    public UiNode Root { get; } = new() { Name = "canvas" };

    public UiNode Content => content;

    /// <summary>Off: the pointer passes through the whole canvas.</summary>
    public bool TakesPointer { get; set; } = true;

    /// <summary>Opens a canvas for these nodes as an object of its own.</summary>
    public static Canvas Show(UiNode content, int order = 0, bool survivesSceneChange = false)
    {
        Canvas canvas = new(content, order);
        SceneObject owner = new(content.ToString(), canvas) { SurvivesSceneChange = survivesSceneChange };
        GameHost.I.World.Add(owner);
        return canvas;
    }

    protected internal override void Created()
    {
        Root.OwnCanvas = this;
        if (!content.Fills && content.Size == Vector2.Zero) content.Size = Standard;
        Root.Add(content);
    }

    protected internal override void Enabled() => UiHost.I.Add(this);

    protected internal override void Disabled() => UiHost.I.Remove(this);

    protected internal override void DisplayFrame() => Root.RunFrame();

    protected internal override void Destroyed() => Root.Destroy();
}
