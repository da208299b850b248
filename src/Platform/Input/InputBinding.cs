namespace Yearlight.Platform.Input;

/// <summary>One control that drives an action, and what the player put in its place.</summary>
public sealed class InputBinding(InputAction action, string path)
{
    /// <summary>The designer's path, as "&lt;Keyboard&gt;/j".</summary>
    public string Path { get; } = path;

    /// <summary>The player's path; null: the designer's holds.</summary>
    public string? OverridePath
    {
        get;
        set
        {
            string? path = string.IsNullOrEmpty(value) ? null : value;
            if (path == field) return;
            field = path;
            action.ForgetControls();
        }
    }

    public string EffectivePath => OverridePath ?? Path;
}
