using Yearlight.Data.Fighters;

namespace Yearlight.Data.Events;

/// <summary>What an action needs, costs and gives; ignored unless <see cref="customEnable"/> is set.</summary>
public record struct DoActionCustom
{
    /// <summary>As <see cref="Default"/>; a cleared value (`default`) resets nothing.</summary>
    public DoActionCustom() => resetAllStatusOption = ResetAllStatusOption.DoAction;

    public bool customEnable { get; set; }
    public int needHp { get; set; }
    public int needQi { get; set; }
    public int needEnergy { get; set; }
    public int needGhost { get; set; }

    /// <summary>The needs are paid at the start.</summary>
    public bool costNeeds { get; set; }

    public int addHp { get; set; }
    public int addQi { get; set; }
    public int addEnergy { get; set; }
    public int addGhost { get; set; }

    /// <summary>The reset below takes the place of the usual one.</summary>
    public bool customResetStatus { get; set; }
    public ResetAllStatusOption resetAllStatusOption { get; set; }

    public static DoActionCustom Default => new();
}
