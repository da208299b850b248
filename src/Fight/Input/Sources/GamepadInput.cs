using System.Text.Json;
using Yearlight.Data.Effects;
using Yearlight.Input.Bindings;
using Yearlight.Platform.Input;
using Yearlight.Platform.Storage;

namespace Yearlight.Input.Sources;

/// <summary>A player's pad: the one that steers his menus, or else that at his place in the order of pads. One that comes later also counts.</summary>
public sealed class GamepadInput : DeviceInput
{
    private readonly int _playerIndex;
    private Pad? _gamePad;

    public GamepadInput(int playerIndex) : base(KeyRules.Gamepad, ActionMaps.OfPad(playerIndex))
    {
        _playerIndex = playerIndex;
        TakePad();
        if (ActionMap != null && _gamePad == null) Log.Warning($"玩家 {playerIndex} 未找到可用手柄！");
    }

    /// <summary>Under which a player's pad may be bound apart from the settings.</summary>
    public static string BindingsKey(int playerIndex) => $"P{playerIndex}_Gamepad_Bindings";

    /// <summary>The first pad has the index 1.</summary>
    public static Pad? GetGamepadByIndex(int index)
    {
        IReadOnlyList<Pad> pads = GameHost.I.Get<IDevices>().Pads;
        return index >= 1 && index <= pads.Count ? pads[index - 1] : null;
    }

    public override bool Skip() => IsHeldAnyway(FighterKey.J) || IsHeldAnyway(FighterKey.K);

    public override void Shake(ShakeStrengh strengh) => InputNSManager.I?.shake(_gamePad, strengh);

    /// <summary>A pad works as soon as it is plugged in.</summary>
    public override void render()
    {
        if (_gamePad == null) TakePad();
    }

    public override void Destroy()
    {
        base.Destroy();
        _gamePad = null;
    }

    protected override void Report(InputNSManager manager) => manager.OnGamePadInput();

    private void TakePad()
    {
        if (ActionMap == null || GetGamepadByIndex(_playerIndex) is not { } pad) return;
        if (ActionMap.Devices is [Pad { IsConnected: true } own]) pad = own;          // as in the menu, where no pad is given to both
        _gamePad = pad;
        InputActionMap? theirs = ActionMap.Set.Find(ActionMaps.OfPad(_playerIndex == 1 ? 2 : 1));
        if (theirs?.Devices?.Contains(pad) == true) theirs.Devices = [];              // else it would also steer both players' menus after the fight
        ActionMap.Devices = [pad];
        Log.Info($"玩家 {_playerIndex} 已绑定到手柄: {pad.Name}");
        LoadBindings();
        FindActions();
    }

    /// <summary>Bindings of an earlier edition's store go before those of the settings; unreadable ones are passed over.</summary>
    private void LoadBindings()
    {
        string saved = GameHost.I.Find<KeyValueStore>()?.Get(BindingsKey(_playerIndex)) ?? "";
        if (saved == "") return;
        try
        {
            ActionMap!.LoadOverrides(saved);
        }
        catch (JsonException failure)
        {
            Log.Error($"{BindingsKey(_playerIndex)} cannot be read, the settings' bindings stay: {failure.Message}");
        }
    }
}
