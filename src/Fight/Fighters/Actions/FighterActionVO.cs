using Yearlight.Data.Events;

namespace Yearlight.Fighters.Actions;

/// <summary>An action as the action table holds it: a clip, the frame at which it starts, and its own needs and costs.</summary>
public readonly record struct FighterActionVO(string? name, string? frame, DoActionCustom customLogic)
{
    public static FighterActionVO None => new(null, null, DoActionCustom.Default);

    public static FighterActionVO Create() => default;

    public static FighterActionVO Create(string? name) => new(name, null, default);

    public static FighterActionVO Create(string? name, string? frame) => new(name, frame, default);

    /// <summary>False for an action that is missing or has no clip.</summary>
    public static bool TryCreate(DoActionVO? source, out FighterActionVO action)
    {
        action = source is { Enable: true } ? new FighterActionVO(source.action, source.frame, source.custom) : default;
        return action.name != null;
    }
}
