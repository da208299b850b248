using System.Numerics;
using Yearlight.Platform.Drawing;
using Yearlight.Platform.Tweening;

namespace Yearlight.Platform.Ui;

/// <summary>How a button looks: a slab with a label, an icon at will, and a light that runs through it when it has the focus.</summary>
public class ButtonFace : UiNode
{
    private const float FocusIn = 0.12f, FocusOut = 0.1f, LabelShift = 14, IconGap = 8;

    private readonly string _kind;
    private readonly float _align;
    private readonly bool _iconIsFixed;
    private readonly Image _slab;
    private readonly Image _light;
    private Tween? _running;
    private ButtonLook _look;
    private Colour _letters = Theme.Current.Colour("bone");

    /// <param name="height">"l", "m" or "s": 64, 52 or 40 units.</param>
    /// <param name="align">0.5 puts the label into the middle.</param>
    public ButtonFace(string label, string height = "m", string? icon = null, float align = 0)
    {
        (_kind, _align) = (height, align);
        Size = new Image(PieceOf("idle")).Size;
        _slab = Add(new Image(PieceOf("idle")).Filling());
        _light = Add(new Image(PieceOf("focus")) { Part = 0 }.Filling());
        Label = Add(new Text(label, height switch { "l" => "heading", "m" => "menu", _ => "label" }, "bone", align));
        _iconIsFixed = icon != null;
        if (icon != null) Icon = Add(new Image("icon-" + icon));
    }

    public Text Label { get; }

    public Image? Icon { get; private set; }

    public ButtonLook Look
    {
        get => _look;
        set
        {
            if (_look == value) return;
            bool wasLit = IsLit(_look);
            _look = value;
            ShowLook(wasLit);
        }
    }

    /// <summary>The letters' colour where no light is behind them, until the look changes.</summary>
    public Colour Letters
    {
        get => _letters;
        set
        {
            _letters = value;
            Light(_light.Part);
        }
    }

    /// <summary>Changes the icon beside the label; none takes it away.</summary>
    public void ShowIcon(string? name)
    {
        if (name == null && !_iconIsFixed) Icon?.ActiveSelf = false;
        if (name == null) return;
        Icon ??= Add(new Image());
        Icon.Show("icon-" + name).ActiveSelf = true;
    }

    protected override void Arrange()
    {
        float height = Size.Y, side = height * 0.62f;
        float at = _align == 0.5f ? 0 : -Size.X / 2 + height * 0.5f + LabelShift;
        float room = _align == 0.5f ? Size.X - height * 0.6f : Size.X / 2 - at - height * 0.3f;
        if (Icon is { ActiveSelf: true })
        {
            Icon.Size = new Vector2(side);
            float beside = side + IconGap;
            if (_align == 0.5f) at = beside / 2;            // both together stand in the middle
            Icon.Position = new Vector2(_align == 0.5f ? -Label.TextSize.X / 2 - IconGap / 2 : at + side / 2, 0);
            if (_align == 0) at += beside;
            room -= beside;
        }
        Label.Position = new Vector2(at, 0);
        Label.MaxWidth = room;
        if (_align == 0) StepAside(room - Label.TextSize.X);
    }

    /// <summary>Icon and label make way for the light, as far as there is room: a label keeps its size.</summary>
    private void StepAside(float room)
    {
        Vector2 shift = new(Math.Clamp(room, 0, LabelShift) * _light.Part, 0);
        Label.Position += shift;
        Icon?.Position += shift;
    }

    private static bool IsLit(ButtonLook look) => look is ButtonLook.Focus or ButtonLook.Focus2 or ButtonLook.Press;

    private void ShowLook(bool wasLit)
    {
        bool lit = IsLit(_look);
        _slab.Show(PieceOf(_look is ButtonLook.Held ? "held" : _look is ButtonLook.Off ? "off" : "idle"));
        if (lit) _light.Show(PieceOf(_look switch { ButtonLook.Focus2 => "focus2", ButtonLook.Press => "press", _ => "focus" }));
        if (!lit) Letters = Theme.Current.Colour(_look switch { ButtonLook.Held => "lamp", ButtonLook.Off => "mist/70", _ => "bone" });
        if (Icon != null) Icon.Alpha = _look == ButtonLook.Off ? 0.5f : 1;
        if (lit == wasLit) return;
        _running?.Kill();
        _running = Tweens.Run(this, lit ? FocusIn : FocusOut, _light.Part, lit ? 1 : 0, Light).With(Ease.OutCubic);
    }

    /// <summary>Dark letters need the light behind them, and light ones need it gone.</summary>
    private void Light(float part)
    {
        _light.Part = part;
        Label.Colour = Colour.Lerp(_letters, Theme.Current.Colour("ink"), part);
    }

    private string PieceOf(string state) => $"button-{_kind}-{state}";
}
