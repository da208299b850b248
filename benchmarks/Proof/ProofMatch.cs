using Yearlight.Battle;
using Yearlight.Core.Numerics;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Run;
using Yearlight.Fighters;
using Yearlight.Input;
using Yearlight.Input.Computer;
using Yearlight.Input.Sources;

namespace Yearlight.Benchmarks.Proof;

/// <summary>
/// A match by the rules of one of the game's modes, whose players are scripts or the computer. As in a fight on the network, the frames
/// in which players steer have numbers of their own, so that what a machine shows before a round changes nothing in it.
/// </summary>
internal sealed class ProofMatch(IGameModeCtrl rules, MatchPlan plan, FrameCounter frames, FightOptions options, int seed) : IGameModeCtrl
{
    private readonly IInput[] _inputs = options.Ai ? [new AIInput(), new AIInput()] : [new OLInput(), new OLInput()];
    private readonly KeyScript[] _keys = [new(seed, startsLeft: true), new(~seed, startsLeft: false)];
    private readonly LateFrames? _late = options.Late ? new LateFrames() : null;
    private bool _isSteered;

    public RenderStatus render()
    {
        if (_isSteered)
        {
            if (_late?.IsWaiting == true) return RenderStatus.NO_RUNNING;
            GameCtrl.I.GameRoundFrame = frames.Count + 1;
            frames.OnPlayed();              // only now, because what is shown in between may change nothing either
        }
        bool wasSteered = _isSteered;
        RenderStatus status = rules.render();
        _isSteered = status == RenderStatus.RUNNING;
        if (!_isSteered) Wait();
        else if (!wasSteered) BeginAlike();
        if (!_isSteered) return status;
        GameCtrl.I.GameRoundFrame = frames.Count + 1;
        for (int i = 0; i < 2; i++) (_inputs[i] as OLInput)?.setInputData(_keys[i].Next());
        return _late?.TakeOne() ?? status;
    }

    public void init()
    {
        rules.init();
        Wait();
    }

    public void start() => rules.start();

    public void update() => rules.update();

    public void RenderBeforeCollision() => rules.RenderBeforeCollision();

    public void afterRender() => rules.afterRender();

    public void destroy() => rules.destroy();

    public bool PauseAble() => rules.PauseAble();

    public void onSwitchFighter(FighterMain oldFighter, FighterMain newFighter) => rules.onSwitchFighter(oldFighter, newFighter);

    public List<IGameSprite> getCameraFocousTargets() => rules.getCameraFocousTargets();

    public List<FighterMain> getPlayers() => rules.getPlayers();

    public List<IInput> GetInputs() => rules.GetInputs();

    /// <summary>What is shown before a round lasts longer on one machine than on another: gauges rest. Newcomers get their player.</summary>
    private void Wait()
    {
        foreach (FighterMain fighter in getPlayers()) Wait(fighter);
    }

    private void Wait(FighterMain fighter)
    {
        fighter.runData.isResting = true;
        bool isLeft = fighter.getTeam()!.id == TEAMID.P1;
        IInput input = _inputs[isLeft ? 0 : 1];
        if (fighter.inputer == input) return;
        fighter.inputer = input;
        if (!options.Ai) return;
        FighterAICtrl ai = fighter.Owner.GetOrAdd<FighterAICtrl>();
        ai.level = (fighterAIConst.AILevel)(isLeft ? plan.LeftLevel : plan.RightLevel);
        ai.enableAI();
    }

    /// <summary>Everybody takes a new breath.</summary>
    private void BeginAlike()
    {
        foreach (FighterMain fighter in getPlayers())
        {
            fighter.runData.isResting = false;
            fighter.idle();
            fighter.MC?.setCurRenderTime(Fix64.Zero);
        }
    }
}
