namespace Yearlight.Spare.Editing;

/// <summary>A wish that event data sends to the authoring tool. Without a tool it is dropped.</summary>
public sealed class EditRequest<T>
{
    private Action<T>? _handler;

    /// <summary>The tool takes these requests from now on, in the place of whoever did so before.</summary>
    public void Listen(Action<T>? handler) => _handler = handler;

    public void Send(T request) => _handler?.Invoke(request);
}
