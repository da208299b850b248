using Yearlight.Platform.Input;

namespace Yearlight.Input.Menus;

/// <summary>What all menus of a game share: whose turn it is to answer, and which presses were answered already.</summary>
internal sealed class MenuTurns
{
    /// <summary>The menu inputs that were made the only one; just the last of them answers.</summary>
    private readonly List<MenuInput> _onlyOnes = [];

    /// <summary>Presses that were answered, with the frame in which that was.</summary>
    private readonly Dictionary<InputAction, long> _answered = [];

    private long _player2Asked = -2;

    public static MenuTurns I => GameHost.I.Own(static () => new MenuTurns());

    /// <summary>While player 2 has a menu of his own, the arrows are his.</summary>
    public bool AreArrowsFree => _player2Asked < Frame - 1;

    private static long Frame => GameHost.I.Clock.FrameCount;

    public bool IsOn(MenuInput menu) => _onlyOnes is [] || _onlyOnes[^1] == menu;

    public void MakeOnlyOne(MenuInput menu)
    {
        Leave(menu);
        _onlyOnes.Add(menu);
    }

    public void Leave(MenuInput menu) => _onlyOnes.Remove(menu);

    /// <summary>Player 2 was asked in a menu of his own.</summary>
    public void NotePlayer2() => _player2Asked = Frame;

    /// <summary>True once for a press, in the first question that finds the key down.</summary>
    public bool Answer(InputAction action)
    {
        if (!action.IsPressed)
        {
            _answered.Remove(action);
            return false;
        }
        if (_answered.TryGetValue(action, out long frame) && (frame == Frame || !action.WentDown)) return false;
        _answered[action] = Frame;
        return true;
    }

    /// <summary>What is held now was pressed for something else, as the attack in a fight: it answers nothing.</summary>
    public void SkipHeld(InputActionMap? map)
    {
        foreach (InputAction action in map?.Actions ?? [])
            if (action.IsPressed) _answered[action] = Frame;
    }
}
