namespace Yearlight.Engine.Events;

/// <summary>Who listens to which kind of news. They are told in the order in which they came.</summary>
public sealed class Handlers<TType, THandler> where TType : notnull where THandler : Delegate
{
    private readonly Dictionary<TType, THandler> _chains = [];

    /// <summary>All who listen to a kind, as one call; nothing when nobody does.</summary>
    public THandler? Of(TType type) => _chains.GetValueOrDefault(type);

    public void Add(TType type, THandler handler) => _chains[type] = (THandler)Delegate.Combine(Of(type), handler);

    public void Remove(TType type, THandler handler)
    {
        if (Delegate.Remove(Of(type), handler) is THandler rest) _chains[type] = rest;
        else _chains.Remove(type);
    }
}
