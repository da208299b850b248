namespace Yearlight.Data.Events;

/// <summary>What a fighter does while its clips play: event groups, named frames, and the places of its areas. Shared and never changed.</summary>
public sealed class FighterEventSysModel
{
    public List<EventParamGroup> eventParams { get; set; } = [];
    public List<FrameDefineParam> frameDefines { get; set; } = [];
    public List<FrameAreaCollection> frameAreas { get; set; } = [];

    public FrameDefineParam? GetDefine(string id) => frameDefines.Find(define => define.id == id);

    public EventParamGroup? GetParamGroup(string id) => eventParams.Find(group => group.id == id);

    /// <summary>Every record of a type, disabled ones and those of else lists included.</summary>
    public List<T> GetParams<T>() where T : BaseEventParam
    {
        List<T> all = [];
        foreach (EventParamGroup group in eventParams)
        {
            all.AddRange(group.paramList.GetParams<T>());
            all.AddRange(group.elseParamList.GetParams<T>());
        }
        return all;
    }
}
