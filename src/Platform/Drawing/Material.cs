using System.Numerics;

namespace Yearlight.Platform.Drawing;

/// <summary>A fragment shader by its name, with its parameters. Materials are shared; who changes one takes a copy first.</summary>
public sealed class Material(string shader)
{
    private readonly Dictionary<string, Vector4> _parameters = [];

    /// <summary>The file of this name among the shaders.</summary>
    public string Shader { get; } = shader;

    public IReadOnlyDictionary<string, Vector4> Parameters => _parameters;

    /// <summary>Parameters that the shader does not know are ignored.</summary>
    public Vector4 this[string parameter]
    {
        get => _parameters.GetValueOrDefault(parameter);
        set => _parameters[parameter] = value;
    }

    public Material Set(string parameter, Vector4 value)
    {
        this[parameter] = value;
        return this;
    }

    public Material Set(string parameter, Colour colour) => Set(parameter, colour.ToVector());

    public Material Set(string parameter, float value) => Set(parameter, new Vector4(value, 0, 0, 0));

    public Material Copy()
    {
        var copy = new Material(Shader);
        foreach ((string name, Vector4 value) in _parameters) copy[name] = value;
        return copy;
    }

    public override string ToString() => Shader;
}
