namespace Yearlight.Engine.Events;

public delegate void GameEventHandler(object? param);

/// <summary>Tells about saves, loads, logins and changes of the account.</summary>
public static class GameEvent
{
    private static readonly Dictionary<GameEventType, GameEventHandler> _typeHandlers = [];

    public static void listen(GameEventType type, GameEventHandler handler) =>
        _typeHandlers[type] = _typeHandlers.GetValueOrDefault(type) + handler;

    public static void unListen(GameEventType type, GameEventHandler handler)
    {
        if (!_typeHandlers.TryGetValue(type, out GameEventHandler? chain)) return;
        if (chain - handler is { } rest) _typeHandlers[type] = rest;
        else _typeHandlers.Remove(type);
    }

    public static void dispatch(GameEventType type, object? param = null) =>
        _typeHandlers.GetValueOrDefault(type)?.Invoke(param);
}
