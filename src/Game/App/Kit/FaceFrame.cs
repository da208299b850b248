namespace Yearlight.App.Kit;

/// <summary>A fighter's face in its leaning window.</summary>
public sealed class FaceFrame : UiNode
{
    private readonly Image _face, _shade, _frame;
    private readonly string _size;

    /// <param name="size">"l" 96 high, "m" 76, "s" 48.</param>
    public FaceFrame(string size)
    {
        _size = size;
        Image ground = new($"face-{size}-ground");
        Size = ground.Size;
        float height = Size.Y, lean = height * Theme.Current.Lean;
        _face = new Image(null, Size.X - 3, height - 3) { Lean = lean, Fit = Fit.Cover };
        _shade = new Image($"face-{size}-shade").Hidden();
        _frame = new Image($"face-{size}-idle");
        AddAll(ground.Filling(), _face, _shade.Filling(), _frame.Filling());
    }

    public Picture? Face
    {
        get => _face.Picture;
        set => _face.Picture = value;
    }

    /// <summary>Beaten, or not to be had.</summary>
    public bool IsShaded
    {
        set => (_shade.ActiveSelf, _face.Colour) = (value, value ? new Colour(0.45f, 0.45f, 0.55f, 1) : Colour.White);
    }

    /// <summary>"idle", "focus", "focus2" or "picked".</summary>
    public string State
    {
        set => _frame.Show($"face-{_size}-{value}");
    }
}
