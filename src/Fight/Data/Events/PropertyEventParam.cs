using System.Text.Json.Serialization;
using Yearlight.Data.Fighters;

namespace Yearlight.Data.Events;

/// <summary>Changes what the fighter is: flags, gauges, variables, buffs, special states.</summary>
public sealed class PropertyEventParam : BaseEventParam
{
    /// <summary>How an authoring tool shows the changes of gauges and variables.</summary>
    public enum PropSet
    {
        [JsonStringEnumMemberName("属性增减")] Gauges = 0,
        [JsonStringEnumMemberName("高级配置")] Custom = 1,
    }

    /// <summary>The page that an authoring tool shows; a fight reads them all.</summary>
    public PropertyEventEditType editType { get; set; }

    public CustomChecker isAlive { get; set; }
    public CustomChecker isDefenseing { get; set; }
    public CustomChecker cross { get; set; }
    public CustomChecker disCross { get; set; }
    public CustomChecker strenghCross { get; set; }
    public CustomChecker disCrossSameTeam { get; set; }
    public CustomChecker crossAirGround { get; set; }
    public AllowBeHitType allowBeHit { get; set; }
    public CustomChecker applyG { get; set; }

    /// <summary><see cref="SteelBodyType.None"/> leaves it as it is, <see cref="SteelBodyType.Over"/> ends it.</summary>
    public SteelBodyType steelBody { get; set; }
    public CustomChecker shadow { get; set; }

    /// <summary>Which of the gauges and variables below an authoring tool shows; a fight reads both.</summary>
    public PropSet propSet { get; set; }

    public int hp { get; set; }
    public int qi { get; set; }
    public int energy { get; set; }
    public int qiGhost { get; set; }

    public List<CustomParamEditVO> customParam { get; set; } = [];
    public TailParamSetVO tailParamSet { get; set; } = new();
    public FighterBuffParamVO buff { get; set; } = new();
    public FighterSpStateParamVO spState { get; set; } = new();
}
