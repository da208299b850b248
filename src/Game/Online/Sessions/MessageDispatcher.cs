using Yearlight.Online.Protocol;

namespace Yearlight.Online.Sessions;

/// <summary>
/// Hands each received message to those who registered for its id, in the order in which they did. A handler is known by its
/// object and method: register methods, not lambdas, or it can't be removed again.
/// </summary>
/// <typeparam name="T">What a handler is given.</typeparam>
public abstract class MessageDispatcher<T>(OLLogger log)
{
    private readonly Dictionary<ProtocolIDEnum, Action<T>[]> eventListeners = [];

    /// <summary>Who listens for this message now.</summary>
    public Action<T>[] HandlersOf(ProtocolIDEnum id) => eventListeners.GetValueOrDefault(id, []);

    public void RegisterEvent(ProtocolIDEnum id, Action<T> handler)
    {
        Action<T>[] handlers = HandlersOf(id);
        if (handlers.Contains(handler))
        {
            log.LogWarning($"重复注册事件({id})({handler.Method.Name})");
            return;
        }
        eventListeners[id] = [.. handlers, handler];
        log.LogDebug($"注册成功事件: {id}");
    }

    public void RemoveEvent(ProtocolIDEnum id, Action<T> handler)
    {
        Action<T>[] handlers = HandlersOf(id);
        Action<T>[] rest = Array.FindAll(handlers, other => other != handler);
        if (rest.Length == handlers.Length)
        {
            log.LogWarning($"删除事件失败: 未找到匹配的处理器 {id} : {handler.Method.Name}");
            return;
        }
        if (rest.Length == 0) eventListeners.Remove(id);
        else eventListeners[id] = rest;
        log.LogDebug($"成功删除事件: {id}");
    }

    /// <summary>
    /// Calls everybody who was registered when the message came: changes that handlers make count from the next message on.
    /// One that fails doesn't keep the message from the others.
    /// </summary>
    protected void Dispatch(ProtocolIDEnum id, T received)
    {
        Action<T>[] handlers = HandlersOf(id);
        if (handlers.Length == 0) OnUnheard(id);
        foreach (Action<T> handler in handlers)
        {
            try
            {
                handler(received);
            }
            catch (Exception failure)
            {
                log.LogException($"{id}: {handler.Method.Name}", failure);
            }
        }
    }

    protected virtual void OnUnheard(ProtocolIDEnum id) { }
}
