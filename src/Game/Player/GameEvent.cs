using Yearlight.Engine.Events;

namespace Yearlight.Player;

public delegate void GameEventHandler(object? param);

/// <summary>Tells about saves, loads, logins and changes of the account.</summary>
public static class GameEvent
{
    private static Handlers<GameEventType, GameEventHandler> Listeners => GameHost.I.Own(static () => new Handlers<GameEventType, GameEventHandler>());

    public static void listen(GameEventType type, GameEventHandler handler) => Listeners.Add(type, handler);

    public static void unListen(GameEventType type, GameEventHandler handler) => Listeners.Remove(type, handler);

    public static void dispatch(GameEventType type, object? param = null) => Listeners.Of(type)?.Invoke(param);
}
