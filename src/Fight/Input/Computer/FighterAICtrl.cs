using Yearlight.Battle;
using Yearlight.Engine.Models;
using Yearlight.Fighters;
using Yearlight.Input.Computer.Tasks;
using Yearlight.Platform.BehaviourTrees;
using Yearlight.Platform.Loop;
using static Yearlight.Data.Fighters.fighterAIConst;

namespace Yearlight.Input.Computer;

/// <summary>
/// Lets the computer drive the fighter of its object: a behaviour tree looks at the fight again and again
/// and presses the keys of the fighter's <see cref="AIInput"/>.
/// </summary>
public sealed class FighterAICtrl : Component
{
    private AILevel _level = AILevel.MEDIUM;
    private TreeRunner? _thoughts;
    private float _surprise;

    /// <summary>Where the opponent's choices come from. A test gives a seeded one; the fight's own generator is never touched.</summary>
    public static Random Chance { get; set; } = Random.Shared;

    public FighterMain fighter { get; private set; } = null!;

    /// <summary>The keys that it presses; none when the fighter takes orders from elsewhere.</summary>
    public AIInput? input { get; private set; }

    public AILevel level
    {
        get => _level;
        set
        {
            _level = value;
            AILevelConfig = GlobalModel.I.fighterAILevelConfigModel.getConfig(value);
        }
    }

    /// <summary>What the level means for this opponent. It is a copy of his own.</summary>
    public FighterAILevelConfig AILevelConfig { get; private set; } = new();

    /// <summary>Several against one take turns: 0 fights, the others wait, each a place further back.</summary>
    public int WaitingPlace { get; set; }

    /// <summary>What the fighter is doing; changes with each action that begins.</summary>
    internal long DoingSerial => fighter.Actions.getDoingAction()?.Serial ?? 0;

    /// <summary>From now on the tree drives the fighter.</summary>
    public void enableAI()
    {
        fighter = Owner.Get<FighterMain>() ?? throw new InvalidOperationException($"{Owner} has no fighter for the computer to drive.");
        Log.Info($"{fighter.BaseData?.fighterName} enableAI================");
        input = fighter.inputer as AIInput;
        fighter.ActiveAI();
        TreeTask tree = FighterTasks.Load(GlobalModel.I.fighterAI);
        foreach (TreeTask task in tree.Tasks) (task as IFighterTask)?.aICtrl = this;
        _thoughts = Owner.GetOrAdd<TreeRunner>();
        _thoughts.Root = tree;
        _thoughts.IsEnabled = true;
    }

    /// <summary>
    /// Before a round nobody may be steered. When it begins, the opponent needs his moment to see that, as players do.
    /// Whenever he steers nobody, his keys are up: one that he lets go of in that time would stay pressed.
    /// </summary>
    protected override void FixedStep()
    {
        if (_thoughts == null) return;
        if (input is { InputEnabled: false }) input.LetGo();
        _surprise = GameCtrl.GLOBAL_CONTROL_ABLE ? _surprise - Clock.FixedDelta : AILevelConfig.IdleHold;
        _thoughts.IsEnabled = _surprise <= 0;
    }

    public float GetHoldTime(HoldType type) => type switch
    {
        HoldType.Idle => AILevelConfig.IdleHold,
        HoldType.Defense => AILevelConfig.DefenseHold,
        HoldType.Move => AILevelConfig.MoveHold,
        HoldType.Attack => AILevelConfig.AttackHold,
        HoldType.Skill => AILevelConfig.SkillHold,
        HoldType.Bisha => AILevelConfig.BishaHold,
        _ => 0,
    };

    public float getActionRate(ActionRateType type) => type switch
    {
        ActionRateType.Attack => AILevelConfig.AttackRate,
        ActionRateType.Skill => AILevelConfig.SkillRate,
        ActionRateType.Bisha => AILevelConfig.BishaRate,
        _ => AILevelConfig.ActionRate,
    };

    public BaseFighter? getTarget() => fighter.Targets.getCurrentTarget();

    /// <summary>Draws a number between 0 and the level's rate, and answers whether the window holds it.</summary>
    internal bool Draw(ActionRateType type, RateWindow window) => window.Holds((float)(Chance.NextDouble() * getActionRate(type)));
}
