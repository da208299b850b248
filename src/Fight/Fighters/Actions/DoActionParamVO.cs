using Yearlight.Battle.Clips;
using Yearlight.Data.Events;
using Yearlight.Data.Fighters;

namespace Yearlight.Fighters.Actions;

/// <summary>One request to play an action. The controller that is asked to do it owns it from then on.</summary>
public sealed class DoActionParamVO : ISimplePoolObject
{
    private static readonly SimpleObjectPool<DoActionParamVO> pool = new(20, stock: 10);

    private static long _lastSerial;

    /// <summary>Tells requests apart, which share their objects through the pool.</summary>
    [field: NotState] public long Serial { get; private set; }

    /// <summary>Needs, costs, gains and what is reset.</summary>
    public DoActionCustom customLogic { get; set; } = DoActionCustom.Default;

    /// <summary>What the clip player is to play.</summary>
    public ActionPlayParam Action { get; private set; } = new();

    /// <summary>It may replace the action being done without further checks.</summary>
    public bool BreakDoingAction { get; set; }

    public bool StopMove { get; set; } = true;

    public bool ResumeIdleOnFinish { get; set; } = true;

    /// <summary>The state to set; <see cref="FighterActionState.NORNAL"/> leaves it to the clip's name.</summary>
    public FighterActionState FighterActionState { get; set; } = FighterActionState.NORNAL;

    public string? ActionName
    {
        get => Action.stateName;
        set => Action.stateName = value;
    }

    public static DoActionParamVO Create()
    {
        DoActionParamVO request = pool.Get();
        request.Serial = ++_lastSerial;
        return request;
    }

    public static DoActionParamVO Create(string? name)
    {
        DoActionParamVO request = Create();
        if (string.IsNullOrEmpty(name)) Log.Warning("ActionName is null!");
        request.ActionName = name;
        return request;
    }

    public static DoActionParamVO Create(FighterActionVO action)
    {
        DoActionParamVO request = Create(action.name);
        request.Action.startFrame = action.frame;
        request.customLogic = action.customLogic;
        return request;
    }

    public static void ReleasePool() => pool.Release();

    public void ReturnPool() => pool.PutToPool(this);

    public void Reset()
    {
        Action.Reset();
        BreakDoingAction = false;
        StopMove = ResumeIdleOnFinish = true;
        FighterActionState = FighterActionState.NORNAL;
        customLogic = DoActionCustom.Default;
    }

    public DoActionParamVO Clone()
    {
        DoActionParamVO clone = Create();
        clone.customLogic = customLogic;
        clone.BreakDoingAction = BreakDoingAction;
        clone.StopMove = StopMove;
        clone.ResumeIdleOnFinish = ResumeIdleOnFinish;
        clone.FighterActionState = FighterActionState;
        clone.Action = (ActionPlayParam)Action.Clone();
        return clone;
    }

    /// <summary>Its clip is drawn for the air.</summary>
    public bool IsAirAction() =>
        ActionName is { } name && (name.StartsWith("K_AIR", StringComparison.Ordinal)
            || name.StartsWith("ZH_AIR", StringComparison.Ordinal) || name.StartsWith("BS_AIR", StringComparison.Ordinal));
}
