using System.Text.Json.Serialization;
using Yearlight.Platform.BehaviourTrees;

namespace Yearlight.Input.Computer.Tasks;

/// <summary>A task that looks at the fight and answers at once.</summary>
public abstract class BaseFighterCondition : TreeTask, IFighterTask
{
    [JsonIgnore]
    public FighterAICtrl aICtrl { get; set; } = null!;

    protected sealed override TreeStatus OnUpdate() => Check() ? TreeStatus.Success : TreeStatus.Failure;

    protected abstract bool Check();
}
