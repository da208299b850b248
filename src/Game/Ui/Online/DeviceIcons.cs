using Yearlight.Online.Protocol.Records;

namespace Yearlight.Ui.Online;

/// <summary>What a player plays on, and with.</summary>
public sealed class DeviceIcons : UiNode
{
    private const int Phone = 1, Pc = 2, Keyboard = 1, GamePad = 2;

    private readonly Image ico_android, ico_pc, ico_keyboard, ico_gamepad;

    public DeviceIcons()
    {
        Size = new(68, 30);
        ico_keyboard = Icon("keyboard", 0);
        ico_gamepad = Icon("gamepad", 0);
        ico_android = Icon("phone", 38);
        ico_pc = Icon("pc", 38);
        Show(null);
    }

    public void Show(PlayerInfo? player)
    {
        ico_android.ActiveSelf = player?.deviceType == Phone;
        ico_pc.ActiveSelf = player?.deviceType == Pc;
        ico_keyboard.ActiveSelf = player?.inputType == Keyboard;
        ico_gamepad.ActiveSelf = player?.inputType == GamePad;
    }

    private Image Icon(string name, float x) => Add(new Image("icon-" + name).At(x, 0, 30, 30));
}
