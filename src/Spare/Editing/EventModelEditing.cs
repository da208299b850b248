using Yearlight.Data.Events;

namespace Yearlight.Spare.Editing;

/// <summary>Changes event data. For authoring tools: a fight only reads it.</summary>
public static class EventModelEditing
{
    public static EventParamGroup? AddParamGroup(this FighterEventSysModel model) => model.AddParamGroup(new EventParamGroup { id = NewId() });

    /// <summary>The group that has the id now: the new one, or one that had it before; none without an id.</summary>
    public static EventParamGroup? AddParamGroup(this FighterEventSysModel model, EventParamGroup param) =>
        Add(model.eventParams, param, param.id, model.GetParamGroup(param.id), "AddParamGroup", "EventParamGroup");

    public static void RemoveParamGroup(this FighterEventSysModel model, string id)
    {
        if (model.GetParamGroup(id) is { } group) model.eventParams.Remove(group);
    }

    public static void RemoveParamGroup(this FighterEventSysModel model, EventParamGroup param) => model.eventParams.Remove(param);

    public static FrameDefineParam? AddDefine(this FighterEventSysModel model) => model.AddDefine(new FrameDefineParam { id = NewId() });

    /// <inheritdoc cref="AddParamGroup(FighterEventSysModel, EventParamGroup)"/>
    public static FrameDefineParam? AddDefine(this FighterEventSysModel model, FrameDefineParam frameDefine) =>
        Add(model.frameDefines, frameDefine, frameDefine.id, model.GetDefine(frameDefine.id), "AddDefine", "FrameDefineParam");

    public static void RemoveDefine(this FighterEventSysModel model, FrameDefineParam defineVO) => model.frameDefines.Remove(defineVO);

    /// <summary>The same group under an id of its own.</summary>
    public static EventParamGroup Clone(this EventParamGroup group)
    {
        EventParamGroup copy = EventParamCloner.DeepCopy(group);
        copy.id = NewId();
        return copy;
    }

    /// <summary>To be called before a group is changed: the lists that it only borrows from its preset become its own.</summary>
    public static EventParamGroup BeginEditing(this EventParamGroup group)
    {
        if (group.presetEvent is not { } preset) return group;
        if (group.paramList == preset.paramList) group.paramList = EventParamCloner.DeepCopy(group.paramList);
        if (group.conditionParamList == preset.conditionParamList) group.conditionParamList = EventParamCloner.DeepCopy(group.conditionParamList);
        if (group.elseParamList == preset.elseParamList) group.elseParamList = EventParamCloner.DeepCopy(group.elseParamList);
        return group;
    }

    /// <summary>Gives the preset copies of those lists that it shares.</summary>
    public static void SaveToPresetEvent(this EventParamGroup group)
    {
        if (group.presetEvent is not { } preset) return;
        if (preset.syncType.HasFlag(PresetEventSyncType.Action)) preset.paramList = EventParamCloner.DeepCopy(group.paramList);
        if (preset.syncType.HasFlag(PresetEventSyncType.Condition)) preset.conditionParamList = EventParamCloner.DeepCopy(group.conditionParamList);
        if (preset.syncType.HasFlag(PresetEventSyncType.ElseAction)) preset.elseParamList = EventParamCloner.DeepCopy(group.elseParamList);
    }

    /// <summary>Removes a record wherever the group has it.</summary>
    public static void RemoveParam<T>(this EventParamGroup group, T param) where T : BaseEventParam => group.RemoveParams([param]);

    public static void RemoveParams<T>(this EventParamGroup group, IReadOnlyCollection<T> records) where T : BaseEventParam
    {
        group.paramList.RemoveParams(records);
        group.elseParamList.RemoveParams(records);
    }

    /// <summary>Whether there is any record of the type.</summary>
    public static bool ContainsParam<T>(this EventParamListVO lists) where T : BaseEventParam => lists.GetParams<T>().Count > 0;

    public static bool ContainsParam<T>(this ConditionParamListVO lists) where T : BaseConditionParam => lists.GetParams<T>().Count > 0;

    extension<TParam>(ParamLists<TParam> lists) where TParam : SwitchedParam
    {
        public void AddParam<T>(T param) where T : TParam => lists.GetParams<T>().Add(param);

        public void RemoveParams<T>(IReadOnlyCollection<T> records) where T : TParam
        {
            foreach (T param in records) lists.GetParams<T>().Remove(param);
        }
    }

    private static string NewId() => Guid.NewGuid().ToString();

    private static T? Add<T>(List<T> list, T item, string id, T? known, string operation, string kind) where T : class
    {
        if (id == "")
        {
            Log.Error($"{kind}.id is null!");
            return null;
        }

        if (known != null)
        {
            Log.Warning($"{operation} failed :: {kind}.id [{id}] is existed!");
            return known;
        }

        list.Add(item);
        return item;
    }
}
