namespace Yearlight.Engine.Events;

public delegate void UIEventHandler(UIEventType type);

/// <summary>Tells screens that a value of the profile or the settings changed.</summary>
public static class UIEvent
{
    private static UIEventHandler? _handler;

    /// <summary>Subscribes; a listener that is there already stays there once.</summary>
    public static void listen(UIEventHandler handler)
    {
        if (_handler != null && Array.IndexOf(_handler.GetInvocationList(), handler) >= 0)
        {
            Log.Warning("UIEvent : Handler already listen.");
            return;
        }
        _handler += handler;
    }

    public static void unListen(UIEventHandler handler) => _handler -= handler;

    public static void dispatch(UIEventType type) => _handler?.Invoke(type);
}
