using System.Numerics;
using Yearlight.Platform.Input;
using Yearlight.Platform.Tweening;

namespace Yearlight.Platform.Ui;

/// <summary>A line of text that the player types, Chinese included. A click gives it the keyboard.</summary>
public class TextField : UiNode
{
    private const float Inset = 22;

    private readonly Image _well;
    private readonly Text _text;
    private readonly Text _hint;
    private readonly ClipBox _window;
    private readonly Image _caret;
    private string _content = "";
    private int _place;

    public TextField(string hint = "", string style = "button")
    {
        Size = new Vector2(420, 60);
        _well = Add(new Image("well").Filling());
        _window = Add(new ClipBox { InputEnabled = false });
        _hint = _window.Add(new Text(hint, style, "mist"));
        _text = _window.Add(new Text("", style, "white"));
        _caret = _window.Add(new Image(UiPainter.White, 2, _text.Style.Size * 1.2f) { Colour = Theme.Current.Colour("lamp") });
        TakesPointer = true;
    }

    /// <summary>The text has changed, by the player or by the game.</summary>
    public event Action<string>? Changed;

    /// <summary>Enter was pressed.</summary>
    public event Action? Submitted;

    /// <summary>Whoever sets it leaves the caret behind it.</summary>
    public string Content
    {
        get => _content;
        set => Set(value, value.Length);
    }

    /// <summary>Characters; 0 takes any number.</summary>
    public int MaxLength { get; set; }

    /// <summary>Shows dots, as for passwords.</summary>
    public bool IsMasked { get; set; }

    public bool IsReadOnly { get; set; }

    /// <summary>The menu's focus is on the field: a key may begin the typing.</summary>
    public bool IsLit { get; set; }

    /// <summary>Takes what is typed.</summary>
    public bool HasFocus
    {
        get => UiHost.I.Typing == this;
        set
        {
            if (value && !IsReadOnly) UiHost.I.Typing = this;
            else if (HasFocus || UiHost.I.Awaited == this) UiHost.I.Typing = null;
        }
    }

    /// <summary>Takes what is typed once no key is held any more: the one that led here is no letter.</summary>
    public void BeginTyping() => UiHost.I.Awaited = this;

    /// <summary>On the canvas, from its middle.</summary>
    internal Vector2 CaretPlace => _caret.OnCanvas.Translation;

    protected internal override void OnPressed(Vector2 place)
    {
        HasFocus = true;
        _place = _content.Length;
    }

    protected override void DisplayFrame()
    {
        if (GameHost.I.Find<IDevices>() is not { } devices) return;
        if (UiHost.I.Awaited == this && !devices.Keyboard.Controls.Any(static key => key.IsDown)) HasFocus = true;
        if (!HasFocus) return;
        if (devices.Text.Entered.Length > 0) Insert(devices.Text.Entered);
        foreach (Key key in devices.Text.Keys) Edit(key, devices);
    }

    protected override void Arrange()
    {
        bool focus = HasFocus;
        _well.Show(focus || IsLit ? "well-focus" : "well");
        _window.Size = Size - new Vector2(Inset * 2, 8);
        _text.Content = IsMasked ? new string('●', _content.Length) : _content;
        _hint.ActiveSelf = _content.Length == 0 && !focus;
        float caret = _text.WidthBefore(_place), room = _window.Size.X - 4;
        float left = -_window.Size.X / 2 - MathF.Max(0, caret - room);      // a long text moves so that its caret stays in sight
        _text.Position = new Vector2(left, 0);
        _hint.Position = new Vector2(left, 0);
        _caret.Position = new Vector2(left + caret + 1, 0);
        _caret.ActiveSelf = focus;
        _caret.Alpha = Ease.InOutSine.At(MathF.Abs((float)(GameHost.I.Clock.Time % 1) * 2 - 1));
    }

    private void Set(string text, int place)
    {
        if (MaxLength > 0) text = Shorten(text, MaxLength);
        _place = Math.Min(place, text.Length);
        if (_content == text) return;
        _content = text;
        Changed?.Invoke(text);
    }

    private void Insert(string typed)
    {
        string clean = string.Concat(typed.Where(static letter => !char.IsControl(letter)));
        if (MaxLength > 0) clean = Shorten(clean, MaxLength - _content.Length);
        Set(_content.Insert(_place, clean), _place + clean.Length);
    }

    private void Edit(Key key, IDevices devices)
    {
        switch (key)
        {
            case Key.Backspace when _place > 0: Delete(StepBack(_place), _place); break;
            case Key.Delete when _place < _content.Length: Delete(_place, StepOn(_place)); break;
            case Key.LeftArrow: _place = StepBack(_place); break;
            case Key.RightArrow: _place = StepOn(_place); break;
            case Key.Home: _place = 0; break;
            case Key.End: _place = _content.Length; break;
            case Key.V when devices.Keyboard.Ctrl: Insert(devices.Clipboard); break;
            case Key.C when devices.Keyboard.Ctrl && !IsMasked: devices.Clipboard = _content; break;
            case Key.Enter or Key.NumpadEnter: Submitted?.Invoke(); break;
        }
    }

    private void Delete(int from, int to) => Set(_content.Remove(from, to - from), from);

    private int StepBack(int place) => place - (place > 1 && char.IsLowSurrogate(_content[place - 1]) ? 2 : place > 0 ? 1 : 0);

    private int StepOn(int place) => Math.Min(_content.Length, place + (place < _content.Length && char.IsHighSurrogate(_content[place]) ? 2 : 1));

    private static string Shorten(string text, int length)
    {
        if (text.Length <= length) return text;
        return text[..(length > 0 && char.IsHighSurrogate(text[length - 1]) ? length - 1 : length)];
    }
}
