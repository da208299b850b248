using Yearlight.Engine.Models;
using Yearlight.Input.Menus;

namespace Yearlight.App.Kit.Overlays;

/// <summary>Errors that the player should know of, one below the other, until he closes the list. While it is open, it alone has the menu keys.</summary>
public sealed class GlobalError : UiNode
{
    private const float Width = 720, TextTop = 32, ButtonRoom = 78, Highest = 640;

    private readonly UiNode _panel;
    private readonly Text _text;
    private MenuInput? _keys;

    public GlobalError()
    {
        Fills = TakesPointer = true;
        Add(new Shade(Theme.Current.Colour("night/80")));
        _panel = Add(new UiNode().Sized(Width, 240).Middle());
        _panel.Add(new Image("dialog").Filling());
        _text = _panel.Add(new ClipBox().Filling()).Add(new Text("", "note", "white") { UpAlign = 1 }.At(40, TextTop, Width - 80, 0));
        ButtonFace close = _panel.Add(new ButtonFace("关闭", "s", align: 0.5f) { Look = ButtonLook.Focus }.Sized(140, 40).OnClick(Close));
        (close.Anchor, close.Position) = (new(0.5f, 0), new(0, 40));
        Add(new KeyBar((MenuKey.Confirm, "关闭")) { CoversAnother = true });
        ActiveSelf = false;
    }

    public void ShowError(string message)
    {
        _text.Content += (_text.Content.Length > 0 ? "\n" : "") + message;
        _panel.Size = _panel.Size with { Y = MathF.Min(Highest, TextTop + _text.TextSize.Y + ButtonRoom) };
        ActiveSelf = true;
    }

    protected override void DisplayFrame()
    {
        if (_keys is not { enable: true })          // an alert below may open after it
            (_keys ??= new MenuInput(GlobalModel.I.gameSettingModel.P1Input, 1)).OnlyOneEnable();
        if (_keys.Confirm() | _keys.Cancel() | _keys.Exit()) Close();
    }

    protected override void Destroyed() => _keys?.Destroy();

    private void Close()
    {
        _keys?.Destroy();
        _keys = null;
        _text.Content = "";
        ActiveSelf = false;
    }
}
