using System.Text.Json.Serialization;
using Yearlight.Data.Fighters;

namespace Yearlight.Data.Events;

/// <summary>Calls up helpers, steers them or sends them away.</summary>
public sealed class FighterEffectEventParam : BaseEventParam
{
    /// <summary>What is done with the helpers.</summary>
    public enum DoEffectType
    {
        [JsonStringEnumMemberName("创建")] Create = 0,
        [JsonStringEnumMemberName("控制")] Control = 1,
        [JsonStringEnumMemberName("清除")] Remove = 2,
    }

    /// <summary>Which helpers go.</summary>
    public enum RemoveOption
    {
        [JsonStringEnumMemberName("全部清除")] All = 0,
        [JsonStringEnumMemberName("清除一个")] First = 1,
        [JsonStringEnumMemberName("清除最后一个")] Last = 2,
    }

    /// <summary>The page that an authoring tool shows; a fight reads them all.</summary>
    public FighterEffectEditType editType { get; set; }

    public FighterEffectParam? fighterEffectParam { get; set; }
    public DoEffectType doEffectType { get; set; }

    /// <summary>From the fighter, x in its facing; so are the first speed and braking.</summary>
    public Vector2 positionOffset { get; set; }
    public bool flipDirect { get; set; }
    public Vector2 startSpeed { get; set; }
    public Vector2 startDamping { get; set; }

    /// <summary>None is made while the team has that many; 0 for no limit.</summary>
    public int limitCount { get; set; }
    public MoveToTargetEventParamVO moveToTarget { get; set; } = new();
    public FollowTargetEventParamVO followTarget { get; set; } = new();

    /// <summary>Number or name of the frame at which the new helper starts.</summary>
    public string startFrame { get; set; } = "";

    /// <summary>Done to the new helper.</summary>
    public List<CustomParamEditVO> customParam { get; set; } = [];
    public CtrlEffectVO ctrlVO { get; set; } = new();
    public RemoveOption removeOption { get; set; }
}
