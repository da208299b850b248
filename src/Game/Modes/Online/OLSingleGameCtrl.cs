using Yearlight.Battle;
using Yearlight.Engine.Run;
using Yearlight.Input;
using Yearlight.Modes.Versus;

namespace Yearlight.Modes.Online;

/// <summary>Duels between two machines.</summary>
public sealed class OLSingleGameCtrl : SingleGameCtrl
{
    private readonly OnlineRounds _online;
    private readonly Func<RenderStatus> _step;

    public OLSingleGameCtrl() => (_online, _step) = (new OnlineRounds(this, Clock), base.render);

    /// <summary>Players on the network do not wait for each other.</summary>
    public override bool PauseAble() => false;

    public override void init()
    {
        base.init();
        _online.Begin(base.initPlayerInput(TEAMID.P1));
    }

    public override RenderStatus render() => IsRoundRunning ? _online.Fight(_step) : _online.Between(_step);

    public override void destroy()
    {
        _online.End();
        base.destroy();
    }

    protected override IInput? initPlayerInput(TEAMID team) => _online.InputOf(team);

    protected override void renderGameInput() => _online.AskToLeave();

    protected override SingleStartCtrl NewStartCtrl() => new OLSingleStartCtrl(this, _online);

    protected override SingleEndCtrl NewEndCtrl() => new OLSingleEndCtrl(this, _online);
}
