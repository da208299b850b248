using System.Text.Json;

namespace Yearlight.Platform.Input;

/// <summary>The player's bindings as JSON text: {"J": ["&lt;Keyboard&gt;/f", null]}, one entry for each binding of an action.</summary>
internal static class BindingOverrides
{
    public static string Write(InputActionMap map)
    {
        var overrides = map.Actions
            .Where(static action => action.Bindings.Any(static binding => binding.OverridePath != null))
            .ToDictionary(static action => action.Name, static action => action.Bindings.Select(static binding => binding.OverridePath));
        return JsonSerializer.Serialize(overrides, Options);
    }

    /// <exception cref="JsonException">The text is no such record.</exception>
    public static void Apply(InputActionMap map, string text)
    {
        var overrides = JsonSerializer.Deserialize<Dictionary<string, string?[]>>(text) ?? [];
        map.RemoveOverrides();
        foreach (InputAction action in map.Actions)
        {
            string?[] paths = overrides.GetValueOrDefault(action.Name) ?? [];
            for (int i = 0; i < Math.Min(paths.Length, action.Bindings.Count); i++) action.Bindings[i].OverridePath = paths[i];
        }
    }

    private static readonly JsonSerializerOptions Options = new() { Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
}
