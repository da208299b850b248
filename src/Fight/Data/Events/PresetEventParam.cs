namespace Yearlight.Data.Events;

/// <summary>The lists of a group that several groups share.</summary>
public sealed class PresetEventParam
{
    /// <summary>The name under which groups refer to the preset.</summary>
    public string id { get; set; } = "";

    public PresetEventSyncType syncType { get; set; } = PresetEventSyncType.All;
    public string remark { get; set; } = "";
    public EventParamListVO? paramList { get; set; }
    public ConditionParamListVO? conditionParamList { get; set; }
    public EventParamListVO? elseParamList { get; set; }
}
