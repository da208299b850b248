using Yearlight.Data.Effects;

namespace Yearlight.Data.Events;

/// <summary>A flash of the screen.</summary>
public sealed class ShineEffectSetVO
{
    public ShineStrengh strengh { get; set; }
    public Colour color { get; set; } = Colour.White;
    public bool isDark { get; set; }
}
