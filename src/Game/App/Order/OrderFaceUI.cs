using Yearlight.App.Kit;

namespace Yearlight.App.Order;

/// <summary>A tall leaning window in place of a face: the fighter himself stands in it.</summary>
public sealed class OrderFaceUI : FaceItemUI
{
    private const float Width = 164, Height = 410;

    private static readonly float Lean = Height * Theme.Current.Lean;

    private readonly Image _window;
    private readonly LeaningShade _ground = new(Lean) { Lower = Theme.Current.Colour("night/90") };

    public OrderFaceUI() : base(new Vector2(Width + Lean, Height))
    {
        Add(_ground.Filling());
        _window = Add(new Image("slot-idle").Filling());
    }

    /// <summary>The ground of a window without focus.</summary>
    public required Colour Tint
    {
        get;
        init => _ground.Upper = field = value;
    }

    protected override float FocusGrowth => 1.02f;

    protected override void ShowFrame(string state)
    {
        bool focus = state.StartsWith("focus", StringComparison.Ordinal);
        _window.Show(focus ? "slot-focus" : state == "picked" ? "slot-done" : "slot-idle");
        _ground.Upper = focus ? Theme.Current.Colour("#7a3a4a/84") : Tint;
    }

    protected override void ShowFace(Picture? face) { }

    /// <summary>The slab itself, without the corners beside it.</summary>
    protected override bool Covers(Vector2 place)
    {
        Vector2 inside = FromCanvas(place) - Corner;
        float left = Lean * inside.Y / Height;
        return inside.Y >= 0 && inside.Y < Height && inside.X >= left && inside.X < left + Width;
    }
}
