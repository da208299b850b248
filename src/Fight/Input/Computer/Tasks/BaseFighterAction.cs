using System.Text.Json.Serialization;
using Yearlight.Engine;
using Yearlight.Platform.BehaviourTrees;

namespace Yearlight.Input.Computer.Tasks;

/// <summary>A task that presses keys or waits.</summary>
public abstract class BaseFighterAction : TreeTask, IFighterTask
{
    [JsonIgnore]
    public FighterAICtrl aICtrl { get; set; } = null!;

    /// <summary>Seconds of this display frame as the fighter feels them: none while it is frozen.</summary>
    protected float FrameDelta => GameUtils.getGameDeltaTime(aICtrl.fighter);
}
