using Yearlight.Data.Bindings;

namespace Yearlight.Engine.Models;

/// <summary>Where the controls lie on a touch screen before the player moves them.</summary>
public sealed class ScreenInputSetModel
{
    public ScreenInputSetParam defaultInputSet { get; set; } = new();
}
