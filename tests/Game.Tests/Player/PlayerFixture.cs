using Yearlight.App;
using Yearlight.App.Kit.Dialogs;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Platform;
using Yearlight.Player.Profile;
using Yearlight.Ui;

namespace Yearlight.Player;

/// <summary>A new player with an empty save file, and dialogs that he can answer.</summary>
public sealed class PlayerFixture : IDisposable
{
    private readonly GameEventHandler _saved;

    public PlayerFixture()
    {
        GameRunModel.I.init();
        PlayerCtrl.I.ApplyLocalSaveData();
        PlayerServices.Install(GameHost.I);
        GameDialogs.Register(Kit.Dialogs);
        GameEvent.listen(GameEventType.AFTER_SAVE, _saved = _ => Saves++);
    }

    public KitFixture Kit { get; } = new();

    public PlayerModel Player => PlayerCtrl.I.playerModel;

    public GlobalModel Data => GlobalModel.I;

    /// <summary>How often the profile was saved.</summary>
    public int Saves { get; private set; }

    /// <summary>The open message.</summary>
    public string? Message => Kit.Dialogs.Find<AlertDialog>() is { } alert && Kit.Dialogs.IsShowingDialog(alert) ? alert.param.message : null;

    public void Dispose()
    {
        GameEvent.unListen(GameEventType.AFTER_SAVE, _saved);
        Kit.Dispose();
    }
}
