using Yearlight.Platform.BehaviourTrees;

namespace Yearlight.Input.Computer.Tasks;

/// <summary>The words in which the opponent's tree is written.</summary>
public static class FighterTasks
{
    private static readonly TreeLoader Loader = new TreeLoader()
        .Register<FighterStateAction>()
        .Register<FighterHoldAction>()
        .Register<FighterActionRate>()
        .Register<FighterActionRateByState>()
        .Register<FighterActionRateByTargetState>()
        .Register<FighterAttackRate>()
        .Register<FighterHasTarget>()
        .Register<FighterStateCheck>()
        .Register<FighterTargetDistance>()
        .Register<FighterTargetInRange>()
        .Register<FighterWaits>()
        .Register<TargetAttackRate>()
        .Mirror("LEFT", "RIGHT")
        .Mirror("LESS_THAN", "MORE_THAN");

    /// <summary>Builds a tree of its own for one fighter.</summary>
    public static TreeTask Load(TextAsset tree) => Loader.Load(tree.Name, tree.Text);
}
