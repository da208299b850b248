namespace Yearlight.Engine.Events;

public delegate void GameEventHandler(object? param);

/// <summary>Tells about saves, loads, logins and changes of the account.</summary>
public static class GameEvent
{
    private static readonly Handlers<GameEventType, GameEventHandler> _typeHandlers = new();

    public static void listen(GameEventType type, GameEventHandler handler) => _typeHandlers.Add(type, handler);

    public static void unListen(GameEventType type, GameEventHandler handler) => _typeHandlers.Remove(type, handler);

    public static void dispatch(GameEventType type, object? param = null) => _typeHandlers.Of(type)?.Invoke(param);
}
