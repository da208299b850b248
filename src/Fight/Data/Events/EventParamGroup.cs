using System.Text.Json.Serialization;

namespace Yearlight.Data.Events;

/// <summary>What one marker of a clip sets off: actions, the conditions for them, and what happens otherwise.</summary>
public sealed class EventParamGroup : IJsonOnDeserialized
{
    /// <summary>Named by the clips' "doEvent" markers and by nested groups.</summary>
    public string id { get; set; } = "";

    /// <summary>Lists that several groups share; they replace the group's own when the data is loaded.</summary>
    public PresetEventParam? presetEvent { get; set; }

    public EventParamListVO paramList { get; set; } = new();
    public ConditionParamListVO conditionParamList { get; set; } = new();
    public EventParamListVO elseParamList { get; set; } = new();
    public EventParamAdvanceSetVO advanceSet { get; set; } = new();
    public ConditionLogicType conditionLogicType { get; set; }

    public bool Enabled => id != "";

    /// <summary>Holds records, enabled or not; so do the two below.</summary>
    public bool hasAction => !paramList.IsEmpty;
    public bool hasCondition => conditionParamList.Enabled;
    public bool hasElseAction => !elseParamList.IsEmpty;
    public bool IsEmpty => !hasAction && !hasCondition && !hasElseAction;

    public void SetFromPresetEvent()
    {
        if (presetEvent is not { } preset) return;
        if (preset.syncType.HasFlag(PresetEventSyncType.Action) && preset.paramList is { } actions) paramList = actions;
        if (preset.syncType.HasFlag(PresetEventSyncType.Condition) && preset.conditionParamList is { } conditions) conditionParamList = conditions;
        if (preset.syncType.HasFlag(PresetEventSyncType.ElseAction) && preset.elseParamList is { } others) elseParamList = others;
    }

    void IJsonOnDeserialized.OnDeserialized() => SetFromPresetEvent();

    public override string ToString() => "EPG_" + id;
}
