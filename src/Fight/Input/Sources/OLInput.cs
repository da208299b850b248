using Yearlight.Battle;
using Yearlight.Data.Effects;
using Yearlight.Data.Events;

namespace Yearlight.Input.Sources;

/// <summary>A player of an online fight, the local one too: what came back from the host for this logic frame.</summary>
public sealed class OLInput : IInput, IKeys
{
    private bool _inputEnabled = true;
    private short? _keys;

    public bool InputEnabled
    {
        get => _inputEnabled && GameCtrl.GLOBAL_CONTROL_ABLE;
        set => _inputEnabled = value;
    }

    /// <summary>Holds these keys from now on: bit 0 is <see cref="FighterKey.W"/>, bit 9 is <see cref="FighterKey.O"/>; null: no frame holds.</summary>
    public void setInputData(short? keys) => _keys = keys;

    /// <summary>A frame without keys of this player: all are up.</summary>
    public void clearInputData() => _keys = 0;

    public bool isCtrlAble() => _keys != null && InputEnabled;

    public bool Asks(InputQuery query) => isCtrlAble() && KeyRules.Online.Fits(query, this);

    public bool IsHold(FighterHoldInputType type) => isCtrlAble() && KeyRules.IsHold(type, this);

    public bool IsHeld(FighterKey key) => key <= FighterKey.O && ((_keys ?? 0) & (1 << (int)key)) != 0;

    public InputKeyState getCurrentKeyState() => default;

    public bool Skip() => false;

    public void Shake(ShakeStrengh strengh) { }

    public void render() { }

    public void Destroy() => _keys = null;
}
