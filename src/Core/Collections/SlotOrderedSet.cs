namespace Yearlight.Core.Collections;

/// <summary>
/// A set that is walked in slot order, which depends on nothing but the calls made: each new member takes the slot that was
/// freed last, or the next one never used. Two machines that do the same therefore see the same order.
/// </summary>
/// <param name="capacity">As many members find room without garbage.</param>
/// <param name="restartsWhenEmptied">Removing the last member starts the numbering again, as <see cref="Clear"/> does.</param>
public sealed class SlotOrderedSet<T>(int capacity = 8, bool restartsWhenEmptied = false) where T : notnull
{
    private readonly Dictionary<T, int> _slots = new(capacity);
    private readonly Stack<int> _freed = new(capacity);
    [NotState] private Slot[] _table = new Slot[capacity];
    private int _used;

    public int Count => _slots.Count;

    public bool Contains(T item) => _slots.ContainsKey(item);

    /// <summary>The slot that a member holds for as long as it stays, or -1.</summary>
    public int SlotOf(T item) => _slots.TryGetValue(item, out int slot) ? slot : -1;

    /// <summary>False when the item was a member already.</summary>
    public bool Add(T item)
    {
        if (!_slots.TryAdd(item, _freed.TryPeek(out int slot) ? slot : slot = _used)) return false;

        if (slot != _used)
            _freed.Pop();
        else if (_used++ == _table.Length) Array.Resize(ref _table, _used * 2);
        _table[slot] = new Slot(item, true);
        return true;
    }

    public bool Remove(T item)
    {
        if (!_slots.Remove(item, out int slot)) return false;

        _table[slot] = default;
        _freed.Push(slot);
        if (restartsWhenEmptied && Count == 0) Clear();
        return true;
    }

    public void Clear()
    {
        Array.Clear(_table, 0, _used);
        _slots.Clear();
        _freed.Clear();
        _used = 0;
    }

    public Enumerator GetEnumerator() => new(this);

    private readonly record struct Slot(T Item, bool Taken);

    /// <summary>Walks the members in slot order without making an object.</summary>
    public struct Enumerator(SlotOrderedSet<T> set)
    {
        private int _slot = -1;

        public readonly T Current => set._table[_slot].Item;

        public bool MoveNext()
        {
            while (++_slot < set._used)
                if (set._table[_slot].Taken) return true;
            return false;
        }
    }
}
