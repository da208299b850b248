namespace Yearlight.Ui.Settings;

/// <summary>Saves the player's profile on request.</summary>
public interface IPlayerSaver
{
    void SavePlayerData();
}
