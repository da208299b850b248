using System.Text.Json.Serialization;
using Yearlight.Engine;
using Yearlight.Platform.BehaviourTrees;

namespace Yearlight.Input.Computer.Tasks;

/// <summary>A task that presses keys or waits.</summary>
public abstract class BaseFighterAction : TreeTask, IFighterTask
{
    [JsonIgnore]
    public FighterAICtrl aICtrl { get; set; } = null!;

    /// <summary>Seconds from one tick to the next as the fighter feels them: none while it is frozen.</summary>
    protected float TickDelta => TreeRunner.TickDelta * (float)GameUtils.getGameSpriteTimeScale(aICtrl.fighter);

    /// <summary>Whether the time is over, to the nearest tick: a hold lasts neither longer nor shorter because its seconds are no whole number of them.</summary>
    protected bool IsOver(float left) => left <= TickDelta / 2;
}
