using System.Diagnostics.CodeAnalysis;

namespace Yearlight.Core.Collections;

/// <summary>
/// A map whose keys can be walked in a reproducible order. While walking <see cref="Keys"/>, mark what has to go with
/// <c>SetRemove</c> and call <see cref="RemoveSetted"/> afterwards; during the walk only values of present keys may change.
/// </summary>
public sealed class GameMap<TKey, TValue> where TKey : notnull
{
    private readonly SlotOrderedSet<TKey> _order;
    private readonly List<TKey> _keys;
    private readonly List<TKey> _marked;
    private TValue[] _values;

    /// <param name="capacity">As many pairs find room without garbage.</param>
    public GameMap(int capacity = 4)
    {
        _order = new SlotOrderedSet<TKey>(capacity);
        _keys = new List<TKey>(capacity);
        _marked = new List<TKey>(capacity);
        _values = new TValue[capacity];
    }

    public GameMap(Dictionary<TKey, TValue> source) : this()
    {
        foreach ((TKey key, TValue value) in source)
            Insert(key, value);
        updateKeys();
    }

    public int Count => _order.Count;

    /// <summary>The live list of keys, in slot order.</summary>
    public List<TKey> Keys => _keys;

    /// <summary>A new list of the values, in slot order.</summary>
    public List<TValue> Values => _keys.ConvertAll(Get);

    /// <summary>Inserts a pair, or overwrites the value of a present key in its place.</summary>
    public void Add(TKey key, TValue value)
    {
        if (ContainsKey(key))
        {
            Replace(key, value);
            return;
        }

        Insert(key, value);
        updateKeys();
    }

    /// <summary>Overwrites the value of a present key; an absent key changes nothing.</summary>
    public void Replace(TKey key, TValue value)
    {
        if (_order.SlotOf(key) is >= 0 and var slot) _values[slot] = value;
    }

    /// <summary>Inserts a pair; a present key keeps its value.</summary>
    public void TryAdd(TKey key, TValue value)
    {
        if (!ContainsKey(key)) Add(key, value);
    }

    public bool Remove(TKey key)
    {
        bool removed = Take(key);
        updateKeys();
        return removed;
    }

    /// <summary>Marks a key for <see cref="RemoveSetted"/>.</summary>
    public void SetRemove(TKey key) => _marked.Add(key);

    /// <summary>Marks every key that holds the value.</summary>
    public void SetRemove(TValue val)
    {
        foreach (TKey key in _keys)
            if (EqualityComparer<TValue>.Default.Equals(Get(key), val)) _marked.Add(key);
    }

    /// <summary>Removes what was marked, in the order of marking.</summary>
    public void RemoveSetted()
    {
        foreach (TKey key in _marked)
            Take(key);
        _marked.Clear();
        updateKeys();
    }

    /// <exception cref="KeyNotFoundException">The key is absent.</exception>
    public TValue Get(TKey key) =>
        _order.SlotOf(key) is >= 0 and var slot ? _values[slot] : throw new KeyNotFoundException($"No entry \"{key}\".");

    /// <summary>The value, or the type's default.</summary>
    public TValue? TryGet(TKey key) => TryGetValue(key, out TValue? value) ? value : default;

    public TValue GetByIndex(int index) => Get(GetKeyByIndex(index));

    public TKey GetKeyByIndex(int index) => _keys[index];

    /// <summary>Empties the map; marks stay.</summary>
    public void Clear()
    {
        _order.Clear();
        _keys.Clear();
        Array.Clear(_values);
    }

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue _baseMsg)
    {
        int slot = _order.SlotOf(key);
        _baseMsg = slot >= 0 ? _values[slot] : default;
        return slot >= 0;
    }

    public bool ContainsKey(TKey key) => _order.Contains(key);

    public void updateKeys()
    {
        _keys.Clear();
        foreach (TKey key in _order)
            _keys.Add(key);
    }

    /// <summary>The same pairs in the same order, without holes and marks.</summary>
    public GameMap<TKey, TValue> Clone()
    {
        var clone = new GameMap<TKey, TValue>();
        foreach (TKey key in _keys)
            clone.Insert(key, Get(key));
        clone.updateKeys();
        return clone;
    }

    private void Insert(TKey key, TValue value)
    {
        _order.Add(key);
        int slot = _order.SlotOf(key);
        if (slot >= _values.Length) Array.Resize(ref _values, slot * 2);
        _values[slot] = value;
    }

    private bool Take(TKey key)
    {
        int slot = _order.SlotOf(key);
        if (slot < 0) return false;

        _values[slot] = default!;
        return _order.Remove(key);
    }
}
