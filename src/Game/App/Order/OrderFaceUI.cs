using Yearlight.App.Selection;

namespace Yearlight.App.Order;

/// <summary>A tall leaning window in place of a face: the fighter himself stands in it.</summary>
public sealed class OrderFaceUI : FaceItemUI
{
    private const float Width = 164, Height = 410;

    private static readonly float Lean = Height * Theme.Current.Lean;

    private readonly Image _window;
    private readonly UiNode _ground;
    private Colour _upper = Theme.Current.Colour("#0f4058");

    public OrderFaceUI() : base(new Vector2(Width + Lean, Height))
    {
        _ground = Add(new Ground(() => _upper).Filling());
        _window = Add(new Image("slot-idle").Filling());
    }

    /// <summary>The ground of a window without focus.</summary>
    public required Colour Tint
    {
        get;
        init => _upper = field = value;
    }

    protected override float FocusGrowth => 1.02f;

    protected override void ShowFrame(string state)
    {
        bool focus = state.StartsWith("focus", StringComparison.Ordinal);
        _window.Show(focus ? "slot-focus" : state == "picked" ? "slot-done" : "slot-idle");
        _upper = focus ? Theme.Current.Colour("#7a3a4a") : Tint;
    }

    protected override void ShowFace(Picture? face) { }

    /// <summary>The slab itself, without the corners beside it.</summary>
    protected override bool Covers(Vector2 place)
    {
        Vector2 inside = FromCanvas(place) - Corner;
        float left = Lean * inside.Y / Height;
        return inside.Y >= 0 && inside.Y < Height && inside.X >= left && inside.X < left + Width;
    }

    private sealed class Ground(Func<Colour> upper) : UiNode
    {
        private const int Steps = 12;

        protected override void Paint(UiPainter painter)
        {
            Colour night = Theme.Current.Colour("night");
            for (int i = 0; i < Steps; i++)
            {
                float high = 1 - i / (float)Steps, low = 1 - (i + 1f) / Steps;
                painter.Fill(At(0, high), At(Width, high), At(Width, low), At(0, low), Colour.Lerp(upper(), night, i / (Steps - 1f)).WithAlpha(0.86f));
            }
        }

        private Vector2 At(float x, float up) => Corner + new Vector2(x + Lean * up, Height * up);
    }
}
