using Yearlight.Fighters;

namespace Yearlight.Engine.Events;

public delegate void FighterEventHandler(FighterEventType type, FighterMain fighter, object? param);

public delegate void FighterEventTypeHandler(FighterMain fighter, object? param);

/// <summary>Tells what happened to a fighter: first those who hear everything, then those who asked for the one thing.</summary>
public static class FighterEvent
{
    private static readonly Handlers<FighterEventType, FighterEventTypeHandler> _typeHandlers = new();
    private static FighterEventHandler? _handler;

    public static void listen(FighterEventHandler handler) => _handler += handler;

    public static void unListen(FighterEventHandler handler) => _handler -= handler;

    public static void listen(FighterEventType type, FighterEventTypeHandler handler) => _typeHandlers.Add(type, handler);

    public static void unListen(FighterEventType type, FighterEventTypeHandler handler) => _typeHandlers.Remove(type, handler);

    public static void dispatch(FighterEventType type, FighterMain fighter, object? param = null)
    {
        _handler?.Invoke(type, fighter, param);
        _typeHandlers.Of(type)?.Invoke(fighter, param);
    }
}
