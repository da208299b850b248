using Yearlight.Battle.Effects.Data;

namespace Yearlight.Fighters.Events.Model;

/// <summary>A flash of the screen.</summary>
public sealed class ShineEffectSetVO
{
    public ShineStrengh strengh { get; set; }
    public Colour color { get; set; } = Colour.White;
    public bool isDark { get; set; }
}
