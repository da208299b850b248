using Microsoft.Xna.Framework.Graphics;
using Yearlight.Platform;

namespace Yearlight.Desktop.Drawing;

/// <summary>Fragment shaders by the names of their files, compiled when first asked for.</summary>
public sealed class ShaderLibrary(GraphicsDevice device)
{
    private const string Extension = ".frag";

    private readonly Dictionary<string, Shader?> _shaders = [];

    /// <summary>All that there are.</summary>
    internal static IEnumerable<string> Names => typeof(ShaderLibrary).Assembly.GetManifestResourceNames()
        .Where(static file => file.EndsWith(Extension, StringComparison.Ordinal)).Select(static file => file[..^Extension.Length]);

    /// <summary>Nothing when there is no such shader or it does not compile; that is said once.</summary>
    internal Shader? Get(string name)
    {
        if (_shaders.TryGetValue(name, out Shader? known)) return known;
        return _shaders[name] = Load(name);
    }

    /// <summary>The device refused a shader when it was first used.</summary>
    internal void Refuse(string name, Exception failure)
    {
        _shaders[name] = null;
        Log.Error($"The shader {name}.frag does not work ({failure.Message}). Mend it in content/shaders; until then things are drawn plainly.");
    }

    /// <summary>The text of a shader's file, or nothing.</summary>
    internal static string? TextOf(string name)
    {
        using Stream? file = typeof(ShaderLibrary).Assembly.GetManifestResourceStream(name + Extension);
        if (file == null) return null;
        using var reader = new StreamReader(file);
        return reader.ReadToEnd();
    }

    private Shader? Load(string name)
    {
        if (TextOf(name) is not { } text)
        {
            Log.Error($"No shader is called \"{name}\": write content/shaders/{name}.frag. Until then things are drawn plainly.");
            return null;
        }
        try
        {
            return new Shader(new Effect(device, ShaderContainer.Pack(name, new ShaderSource(text))));
        }
        catch (Exception failure)
        {
            Refuse(name, failure);
            return null;
        }
    }
}
