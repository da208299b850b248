using Yearlight.Battle;
using Yearlight.Core.Numerics;
using Yearlight.Engine.Run;
using Yearlight.Fighters;
using Yearlight.Input;
using Yearlight.Input.Computer;
using Yearlight.Input.Sources;
using Yearlight.Modes;
using Yearlight.Modes.Versus;

namespace Yearlight.Proof;

/// <summary>
/// A match by the game's own rules whose players are a script or the computer. As in a fight on the network, the frames in which
/// players steer have numbers of their own, so that what a machine shows before a round changes nothing in it.
/// </summary>
internal sealed class ProofMatch(MatchPlan plan, FrameCounter frames, FightOptions options, int seed) : SingleGameCtrl
{
    private readonly OLInput[] _inputs = [new(), new()];
    private readonly KeyScript[] _keys = [new(seed, startsLeft: true), new(~seed, startsLeft: false)];
    private readonly LateFrames? _late = options.Late ? new LateFrames() : null;
    private bool _isSteered;

    public override void init()
    {
        base.init();
        if (options.Ai) StartAI(getP1()!, (fighterAIConst.AILevel)plan.LeftLevel);
    }

    public override RenderStatus render()
    {
        bool isNewRound = !_isSteered;
        if (_isSteered)
        {
            if (_late?.IsWaiting == true) return RenderStatus.NO_RUNNING;
            GameCtrl.I.GameRoundFrame = frames.Count + 1;
            frames.OnPlayed();              // only now, because what is shown in between may change nothing either
        }
        RenderStatus status = base.render();
        _isSteered = status == RenderStatus.RUNNING;
        if (isNewRound) BeginAlike(_isSteered);
        if (!_isSteered) return status;
        GameCtrl.I.GameRoundFrame = frames.Count + 1;
        for (int i = 0; i < 2; i++) _inputs[i].setInputData(_keys[i].Next());
        return _late?.TakeOne() ?? status;
    }

    /// <summary>What is shown before a round lasts longer on one machine than on another: gauges rest meanwhile, and everybody takes a new breath.</summary>
    private void BeginAlike(bool isSteered)
    {
        foreach (FighterMain fighter in getPlayers())
        {
            fighter.runData.isResting = !isSteered;
            if (!isSteered) continue;
            fighter.idle();
            fighter.MC?.setCurRenderTime(Fix64.Zero);
        }
    }

    protected override IInput? initPlayerInput(TEAMID team) => options.Ai ? new AIInput() : _inputs[(int)team];
}
