namespace Yearlight.Fighters.Events;

/// <summary>Lists to fill and walk while another walk is still on: each one goes back when its walk is over.</summary>
internal sealed class ListStack<T>
{
    private readonly Stack<List<T>> _free = new(4);
    [NotState] private readonly Stack<List<T>> _spare = new([new(16), new(16)]);

    public List<T> Take() => _free.TryPop(out List<T>? list) || _spare.TryPop(out list) ? list : [];

    public void Return(List<T> list)
    {
        list.Clear();
        _free.Push(list);
    }

    /// <summary>A list for the length of a block: <c>using</c> gives it back.</summary>
    public Loan Borrow() => new(this, Take());

    public readonly ref struct Loan(ListStack<T> stack, List<T> list)
    {
        public List<T> List { get; } = list;

        public void Dispose() => stack.Return(List);
    }
}
