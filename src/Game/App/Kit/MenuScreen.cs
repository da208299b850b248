using Yearlight.App.Kit.Dialogs;
using Yearlight.Engine.Models;
using Yearlight.Input.Menus;

namespace Yearlight.App.Kit;

/// <summary>
/// Base of all screens that menu keys drive. It asks for keys only while no dialog lies above it and while it is not
/// being left; the keys themselves rest while a text field is typed in.
/// </summary>
public abstract class MenuScreen : UiNode
{
    private readonly List<Action> _atEnd = [];
    private MenuInput? _keys;

    /// <summary>The choice is made and the next scene is on its way: neither keys nor pointer do anything any more.</summary>
    public bool IsLeaving { get; private set; }

    /// <summary>Switched off while something of the screen's own lies in front.</summary>
    public bool TakesKeys { get; set; } = true;

    /// <summary>Player 1's keys and pad.</summary>
    protected MenuInput Keys => _keys ??= new MenuInput(GlobalModel.I.gameSettingModel.P1Input, 1);

    /// <summary>Each display frame in which the keys are for this screen.</summary>
    protected abstract void ReadKeys(MenuInput keys);

    protected override void DisplayFrame()
    {
        if (TakesKeys && !IsLeaving && DialogManager.I?.IsShowingDialog() != true) ReadKeys(Keys);
    }

    protected void Leave()
    {
        IsLeaving = true;
        InputEnabled = false;
    }

    /// <summary>Undoes something when the screen ends, such as listening to an event.</summary>
    protected void AtEnd(Action undo) => _atEnd.Add(undo);

    protected override void Destroyed()
    {
        _keys?.Destroy();
        foreach (Action undo in _atEnd) undo();
        _atEnd.Clear();
    }
}
