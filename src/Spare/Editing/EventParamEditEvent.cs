using Yearlight.Data.Effects;
using Yearlight.Data.Events;
using Yearlight.Data.Fighters;

namespace Yearlight.Spare.Editing;

/// <summary>
/// What records of event data may ask of the tool in which they are written. Requests to pick something carry the callback
/// that takes the answer; it may come later, or never.
/// </summary>
public static class EventParamEditEvent
{
    public static EditRequest<Action<Clip>> SelectAction { get; } = new();
    public static EditRequest<Action<SoundClip>> SelectAudio { get; } = new();
    public static EditRequest<Action<FighterBaseParam>> SelectFighter { get; } = new();
    public static EditRequest<Action<EffectParam>> SelectEffect { get; } = new();
    public static EditRequest<Action<FighterEffectParam>> SelectFighterEffect { get; } = new();
    public static EditRequest<Action<Template>> SelectPrefab { get; } = new();
    public static EditRequest<Action<Material>> SelectMaterial { get; } = new();
    public static EditRequest<Action<PresetEventParam>> SelectPresetEvent { get; } = new();

    /// <summary>Opens the settings of an action; the answer is the edited record.</summary>
    public static EditRequest<(DoActionVO Action, Action<DoActionVO> Answer)> DoActionVoSetting { get; } = new();

    /// <summary>Makes a group; the answer is its id.</summary>
    public static EditRequest<Action<string>> CreateEventGroup { get; } = new();

    /// <summary>Opens the group of an id.</summary>
    public static EditRequest<string> EditEventGroup { get; } = new();

    public static EditRequest<EventParamGroup> EditEventGroup2 { get; } = new();
}
