using Yearlight.App.Kit.Dialogs;

namespace Yearlight.Ui;

/// <summary>The dialogs that screens open by their ids.</summary>
public static class GameDialogs
{
    public static void Register(DialogManager manager)
    {
        manager.Register("pause", static () => new PauseDialog());
        manager.Register("movelist", static () => new MoveListDialog());
    }
}
