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
}
