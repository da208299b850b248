namespace Yearlight.Ui.Bindings;

/// <summary>One action of a player's record: its letter, what players call it, and its place in the record.</summary>
public sealed record BindingField<T>(string Letter, string Caption, Func<T, string> Get, Action<T, string> Set);
