namespace Yearlight.Platform.Objects;

/// <summary>Names of the 32 object layers, and which of them meet in the simulation.</summary>
public sealed class Layers
{
    public const int Count = 32;

    private readonly string[] _names = new string[Count];
    private readonly uint[] _meets = new uint[Count];

    public Layers() => Array.Fill(_names, "");

    /// <summary>The number of a named layer, or -1.</summary>
    public int Number(string name) => name.Length == 0 ? -1 : Array.IndexOf(_names, name);

    /// <summary>The name of a layer; empty when it has none.</summary>
    public string Name(int layer) => _names[layer];

    public void SetName(int layer, string name) => _names[layer] = name;

    /// <summary>Says that two layers meet, in both directions.</summary>
    public void Meet(string one, string other)
    {
        int a = Known(one), b = Known(other);
        _meets[a] |= 1u << b;
        _meets[b] |= 1u << a;
    }

    /// <summary>A bit for each layer that this one meets.</summary>
    public uint Mask(int layer) => _meets[layer];

    private int Known(string name) =>
        Number(name) is >= 0 and var number ? number : throw new ArgumentException($"No layer is called \"{name}\".");
}
