namespace Yearlight.Input.Sources;

/// <summary>A combination of keys, written as "J A|D !K": all terms must hold, read from left to right.</summary>
internal sealed class KeyRule
{
    private readonly (FighterKey[] AnyOf, bool Held)[] _terms;

    public KeyRule(string text) => _terms = [.. text.Split(' ').Select(static term =>
        (term.TrimStart('!').Split('|').Select(Enum.Parse<FighterKey>).ToArray(), !term.StartsWith('!')))];

    public bool Fits<TKeys>(TKeys keys) where TKeys : IKeys
    {
        foreach ((FighterKey[] anyOf, bool held) in _terms)
            if (IsAnyHeld(keys, anyOf) != held) return false;
        return true;
    }

    private static bool IsAnyHeld<TKeys>(TKeys keys, FighterKey[] anyOf) where TKeys : IKeys
    {
        foreach (FighterKey key in anyOf)
            if (keys.IsHeld(key)) return true;
        return false;
    }
}
