using Yearlight.Data.Bindings;
using Yearlight.Input.Bindings;
using Yearlight.Platform.Input;

namespace Yearlight.Input.Menus;

/// <summary>A screen's questions to one player's keys and pad. Each is true once for a press, in the first poll that finds the key down.</summary>
public sealed class MenuInput
{
    private readonly InputActionGroup _keyGroup = new();
    private readonly InputActionGroup _padGroup = new();
    private readonly InputActionGroup _arrowGroup = new();
    private readonly InputActionGroup _guestGroup = new();
    private readonly int _playerIndex;
    private bool _enable = true;

    public MenuInput(InputSetParam? keyInput, int playerIndex)
    {
        setting = keyInput;
        _playerIndex = playerIndex;
        if (playerIndex is not (1 or 2) || InputNSManager.I is not { } manager) return;
        _keyGroup.Init(manager.getKeyInputActionMapByPlayer(playerIndex));
        _padGroup.Init(manager.getPadInputActionMapByPlayer(playerIndex));
        if (playerIndex == 1) _arrowGroup.Init(manager.getInputActionMap(ActionMaps.Menu));
        SkipHeldKeys();
    }

    private static MenuTurns Turns => MenuTurns.I;

    /// <summary>The player's bindings, kept for the screen.</summary>
    public InputSetParam? setting { get; set; }

    /// <summary>Answers now: switched on, and no other menu input was made the only one after it. What is held when it is switched on answers nothing.</summary>
    public bool enable
    {
        get => _enable && Turns.IsOn(this);
        set
        {
            if (value == _enable) return;
            _enable = value;
            if (value) SkipHeldKeys();
            else Turns.Leave(this);
        }
    }

    /// <summary>Also player 2's attack confirms and his jump cancels, as the arrows steer: for what both are asked at the same keyboard.</summary>
    public void ShareWithPlayer2()
    {
        if (_guestGroup.actionMap != null || InputNSManager.I is not { } manager) return;
        _guestGroup.Init(manager.getKeyInputActionMapByPlayer(2));
        SkipHeldKeys();
    }

    /// <summary>From now on only this one answers, until it is switched off.</summary>
    public void OnlyOneEnable()
    {
        Turns.MakeOnlyOne(this);
        _enable = true;
        SkipHeldKeys();
    }

    public bool Left() => KeyDown(_keyGroup.A, _arrowGroup.A) || Edge(_padGroup.A);

    public bool Right() => KeyDown(_keyGroup.D, _arrowGroup.D) || Edge(_padGroup.D);

    public bool Up() => KeyDown(_keyGroup.W, _arrowGroup.W) || Edge(_padGroup.W);

    public bool Down() => KeyDown(_keyGroup.S, _arrowGroup.S) || Edge(_padGroup.S);

    public bool PrevPage() => KeyDown(_keyGroup.U) || Edge(_padGroup.U);

    public bool NextPage() => KeyDown(_keyGroup.I) || Edge(_padGroup.I);

    /// <summary>Attack on the keyboard, jump on a pad: there the lower button confirms.</summary>
    public bool Confirm() => KeyDown(_keyGroup.J, _guestGroup.J) | Edge(_arrowGroup.J) || Edge(_padGroup.K);

    public bool Cancel() => KeyDown(_keyGroup.K, _guestGroup.K) || Edge(_padGroup.J) || Edge(_padGroup.L);

    public bool Setting() => KeyDown(_keyGroup.O) || Edge(_padGroup.O);

    public bool Exit() => Edge(_keyGroup.Esc);

    /// <summary>The press that answered does nothing more: the fight behind the question goes on without a blow, a jump or a dash.</summary>
    public void SpendAnswer()
    {
        foreach (InputActionGroup group in (ReadOnlySpan<InputActionGroup>)[_keyGroup, _padGroup, _guestGroup])
        {
            group.J?.Spend();
            group.K?.Spend();
            group.L?.Spend();
        }
    }

    public void Destroy()
    {
        Turns.Leave(this);
        _keyGroup.Destroy();
        _padGroup.Destroy();
        _arrowGroup.Destroy();
        _guestGroup.Destroy();
    }

    /// <summary>A key that also writes: while the player types it steers nothing, and its press is used up.</summary>
    /// <param name="common">An arrow or player 2's key. Where the player has bound it himself, it means that alone.</param>
    private bool KeyDown(InputAction? key, InputAction? common = null)
    {
        if (_playerIndex == 2) Turns.NotePlayer2();
        return (Edge(key) | (Edge(common) && Turns.AreArrowsFree && !IsOwn(common!))) && !GameHost.I.Get<IDevices>().Text.IsWanted;
    }

    private bool IsOwn(InputAction pressed) => _keyGroup.actionMap?.Actions.Any(pressed.IsHeldWith) == true;

    private bool Edge(InputAction? action)
    {
        if (!enable || action == null || !Turns.Answer(action)) return false;
        if (action.Map == _padGroup.actionMap) InputNSManager.I?.OnGamePadInput();
        else InputNSManager.I?.OnKeyboardInput();
        return true;
    }

    private void SkipHeldKeys()
    {
        foreach (InputActionGroup group in (ReadOnlySpan<InputActionGroup>)[_keyGroup, _padGroup, _arrowGroup, _guestGroup]) Turns.SkipHeld(group.actionMap);
    }
}
