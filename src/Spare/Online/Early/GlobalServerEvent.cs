using Yearlight.Online.Sessions;

namespace Yearlight.Spare.Online.Early;

/// <summary>What a host tells everybody on its machine.</summary>
public static class GlobalServerEvent
{
    public delegate void GameEvent(GameEventType type, object? param);

    public static event GameEvent? OnGameEvent;

    public enum GameEventType
    {
        /// <summary>Enough players are there.</summary>
        GAME_START = 0,
    }

    public static void DispatchGameEvent(GameEventType type, object? param = null)
    {
        try
        {
            OnGameEvent?.Invoke(type, param);
        }
        catch (Exception failure)
        {
            ServerKCPNetCtrl.log.LogException(failure);
        }
    }
}
