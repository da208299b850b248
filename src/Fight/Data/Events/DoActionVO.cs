namespace Yearlight.Data.Events;

/// <summary>An action by its clip; without a clip it counts as absent.</summary>
public sealed class DoActionVO
{
    /// <summary>Name of the fighter's clip.</summary>
    public string action { get; set; } = "";

    /// <summary>Number or name of the frame at which it starts.</summary>
    public string frame { get; set; } = "";

    public DoActionCustom custom { get; set; } = DoActionCustom.Default;

    public bool Enable => action != "";
}
