using Yearlight.Battle;
using Yearlight.Engine.Run;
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
        if (_isSteered)
        {
            if (_late?.IsWaiting == true) return RenderStatus.NO_RUNNING;
            GameCtrl.I.GameRoundFrame = frames.Count + 1;
            frames.OnPlayed();              // only now, because what is shown in between may change nothing either
        }
        RenderStatus status = base.render();
        _isSteered = status == RenderStatus.RUNNING;
        if (!_isSteered) return status;
        GameCtrl.I.GameRoundFrame = frames.Count + 1;
        for (int i = 0; i < 2; i++) _inputs[i].setInputData(_keys[i].Next());
        return _late?.TakeOne() ?? status;
    }

    protected override IInput? initPlayerInput(TEAMID team) => options.Ai ? new AIInput() : _inputs[(int)team];
}
