using Yearlight.Data.Bindings;
using Yearlight.Data.Effects;
using Yearlight.Engine.Events;
using Yearlight.Engine.Models;
using Yearlight.Engine.Settings;
using Yearlight.Platform.Input;

namespace Yearlight.Input.Bindings;

/// <summary>Owns the action maps of both players, keeps their bindings in force, and knows which kind of device was used last.</summary>
public sealed class InputNSManager : OrvoSingletom<InputNSManager>
{
    private const double ActiveSeconds = 300;

    private readonly PadSeats _seats = new();
    private InputDeviceType _inputDeviceType = InputDeviceType.None;
    private double _lastActiveTime;

    public enum InputDeviceType
    {
        Keyboard = 0,
        GamePad = 1,
        None = 2,
    }

    /// <summary>All action maps.</summary>
    public InputActionSet inputActionAsset { get; private set; } = null!;

    /// <summary>The pads that rumble.</summary>
    public PadRumble Rumble { get; } = new();

    public InputActionMap? getInputActionMap(string name) => inputActionAsset.Find(name);

    public InputActionMap? getKeyInputActionMapByPlayer(int playerIndex)
    {
        string name = ActionMaps.OfKeys(playerIndex);
        InputActionMap? map = getInputActionMap(name);
        if (map == null) Log.Error($"InputActionMap not found: {name}");
        return map;
    }

    public InputActionMap? getPadInputActionMapByPlayer(int playerIndex) => getInputActionMap(ActionMaps.OfPad(playerIndex));

    /// <summary>A key of the keyboard was read and found held.</summary>
    public void OnKeyboardInput() => Report(InputDeviceType.Keyboard);

    public void OnGamePadInput() => Report(InputDeviceType.GamePad);

    /// <summary>The kind of device that was used last; none when that is long ago.</summary>
    public InputDeviceType getInputDeviceType() =>
        GameHost.I.Clock.Time - _lastActiveTime > ActiveSeconds ? InputDeviceType.None : _inputDeviceType;

    /// <summary>Puts the bindings of the player's settings in force.</summary>
    public void ApplySetting()
    {
        Log.Info("InputNSManager.ApplySetting !");
        GameSettingModel setting = GlobalModel.I.gameSettingModel;
        OverrideByKeySetting(getKeyInputActionMapByPlayer(1), setting.P1Input.keySet);
        OverrideByKeySetting(getKeyInputActionMapByPlayer(2), setting.P2Input.keySet);
        OverrideByJoySetting(getPadInputActionMapByPlayer(1), setting.P1Input.joySet);
        OverrideByJoySetting(getPadInputActionMapByPlayer(2), setting.P2Input.joySet);
        Rumble.shakeEnable = setting.shake;
    }

    public void OverrideByKeySetting(InputActionMap? map, InputSetVO? set)
    {
        if (map == null || set == null) return;
        Log.Info($"InputNSManager.OverrideByKeySetting : {map.Name}");
        foreach ((string action, Func<InputSetVO, string> paths) in ActionMaps.Keys) InputNsUtil.OverrideInputPath(map.Find(action), paths(set));
    }

    public void OverrideByJoySetting(InputActionMap? map, JoyInputSetVO? set)
    {
        if (map == null || set == null) return;
        Log.Info($"InputNSManager.OverrideByJoySetting : {map.Name}");
        foreach ((string action, Func<JoyInputSetVO, string> paths) in ActionMaps.Buttons) InputNsUtil.OverrideInputPath(map.Find(action), paths(set));
    }

    public void shake(Pad? pad, ShakeStrengh strengh) => Rumble.shake(pad, strengh);

    protected override void Refused()
    {
        Log.Error("InputNSManager already exists.");
        base.Refused();
    }

    protected override void Installed()
    {
        base.Installed();
        inputActionAsset = ActionMaps.Build(GameHost.I.Get<IDevices>());
        UIEvent.listen(OnUIEvent);
    }

    protected override void DisplayFrame() => _seats.Assign(inputActionAsset);

    protected override void Removed()
    {
        UIEvent.unListen(OnUIEvent);
        Rumble.StopAll();
    }

    private void OnUIEvent(UIEventType type)
    {
        if (type == UIEventType.SETTING_UPDATE) ApplySetting();
    }

    private void Report(InputDeviceType type)
    {
        _inputDeviceType = type;
        _lastActiveTime = GameHost.I.Clock.Time;
    }
}
