namespace Yearlight.App.Kit.Dialogs;

/// <summary>What can be done when a save did not reach the player's account.</summary>
public interface ISaveRescue
{
    void saveGame();

    void reLogin();

    void trySyncLocalSave();

    void logout(Action onSuccess);

    void GiveupSyncLocalSave();
}
