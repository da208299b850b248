using Yearlight.Battle;
using Yearlight.Data.Effects;
using Yearlight.Data.Events;
using Yearlight.Input.Bindings;
using Yearlight.Platform.Input;

namespace Yearlight.Input.Sources;

/// <summary>What keyboard and pad have in common: both read the actions of a player's map.</summary>
public abstract class DeviceInput : IInput, IKeys
{
    private readonly InputAction?[] _keys = new InputAction?[Enum.GetValues<FighterKey>().Length];
    private readonly KeyRules _rules;
    private bool _inputEnabled = true;
    private InputAction? _pause;

    private protected DeviceInput(KeyRules rules, string mapName)
    {
        _rules = rules;
        ActionMap = InputNSManager.I?.getInputActionMap(mapName);
        if (ActionMap == null) Log.Error($"找不到ActionMap: {mapName}");
    }

    public bool InputEnabled
    {
        get => _inputEnabled && GameCtrl.GLOBAL_CONTROL_ABLE;
        set => _inputEnabled = value;
    }

    /// <summary>Shared with every other reader of the map.</summary>
    protected InputActionMap? ActionMap { get; private set; }

    public InputKeyState getCurrentKeyState() => new()
    {
        W = IsHeld(FighterKey.W), S = IsHeld(FighterKey.S), A = IsHeld(FighterKey.A), D = IsHeld(FighterKey.D),
        J = IsHeld(FighterKey.J), K = IsHeld(FighterKey.K), L = IsHeld(FighterKey.L), U = IsHeld(FighterKey.U),
        I = IsHeld(FighterKey.I), O = IsHeld(FighterKey.O), P = IsHeld(FighterKey.P),
    };

    public bool Asks(InputQuery query) => query == InputQuery.pause ? Read(_pause) : _rules.Fits(query, this);

    public bool IsHold(FighterHoldInputType type) => KeyRules.IsHold(type, this);

    public abstract bool Skip();

    public virtual void Shake(ShakeStrengh strengh) { }

    public virtual void render() { }

    public virtual void Destroy()
    {
        ActionMap?.IsEnabled = false;
        ActionMap = null;
        Array.Clear(_keys);
        _pause = null;
    }

    public bool IsHeld(FighterKey key) => Read(_keys[(int)key]);

    /// <summary>Takes the actions of the map and switches it on.</summary>
    protected void FindActions()
    {
        if (ActionMap == null) return;
        for (int key = 0; key < _keys.Length; key++) _keys[key] = ActionMap.Find(((FighterKey)key).ToString());
        _pause = ActionMap.Find("PU");
        ActionMap.IsEnabled = true;
    }

    /// <summary>Held, whether or not the player may steer now.</summary>
    protected bool IsHeldAnyway(FighterKey key) => Read(_keys[(int)key], ignoreEnable: true);

    /// <summary>Tells the manager which kind of device the player uses.</summary>
    protected abstract void Report(InputNSManager manager);

    private bool Read(InputAction? action, bool ignoreEnable = false)
    {
        if (action == null || !(ignoreEnable || InputEnabled) || !action.IsPressed) return false;
        if (InputNSManager.I is { } manager) Report(manager);
        return true;
    }
}
