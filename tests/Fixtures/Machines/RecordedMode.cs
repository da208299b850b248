using Yearlight.Battle;
using Yearlight.Engine;
using Yearlight.Fighters;
using Yearlight.Input;

namespace Yearlight.Fixtures.Machines;

/// <summary>Writes down how the fight stands after each logic frame of a round.</summary>
/// <param name="tell">The round's number, the frame's, everything that decides the fight, and the way to its names, open until this returns.</param>
public sealed class RecordedMode(IGameModeCtrl mode, Action<int, long, long[], Func<string>> tell) : IGameModeCtrl
{
    private long _fought;
    private int _round, _waited;
    private bool _hasBegun;

    /// <summary>The most logic steps in a row in which a round had to wait for the network: for its first frame, and later.</summary>
    public (int ToBegin, int Later) LongestWait { get; private set; }

    public RenderStatus render()
    {
        Tell();
        RenderStatus status = mode.render();
        CountWait(status);
        if (status is not (RenderStatus.RUNNING or RenderStatus.RUNNING_IMMEDIATE)) return status;
        if ((_fought = GameCtrl.I.GameRoundFrame) == 1) _round++;
        return status;
    }

    private void CountWait(RenderStatus status)
    {
        if (status == RenderStatus.NO_RUNNING)
        {
            _waited++;
            LongestWait = _hasBegun ? (LongestWait.ToBegin, Math.Max(LongestWait.Later, _waited)) : (Math.Max(LongestWait.ToBegin, _waited), LongestWait.Later);
            return;
        }
        _waited = 0;
        _hasBegun = status is RenderStatus.RUNNING or RenderStatus.RUNNING_IMMEDIATE;
    }

    /// <summary>The last frame is over, whatever it still did after the mode's turn. Before the network is heard again, it is told.</summary>
    public void Tell()
    {
        if (_fought == 0) return;
        tell(_round, _fought, FrameText.NumbersOf(GameCtrl.I), static () => FrameText.Of(GameCtrl.I));
        _fought = 0;
    }

    public bool PauseAble() => mode.PauseAble();

    public void init() => mode.init();

    public void start() => mode.start();

    public void update() => mode.update();

    public void RenderBeforeCollision() => mode.RenderBeforeCollision();

    public void afterRender() => mode.afterRender();

    public void destroy()
    {
        Tell();
        mode.destroy();
    }

    public void onSwitchFighter(FighterMain oldFighter, FighterMain newFighter) => mode.onSwitchFighter(oldFighter, newFighter);

    public List<IGameSprite> getCameraFocousTargets() => mode.getCameraFocousTargets();

    public List<FighterMain> getPlayers() => mode.getPlayers();

    public List<IInput> GetInputs() => mode.GetInputs();

    /// <summary>The game around the fight, which gives it this mode.</summary>
    public sealed class Host(IFightHost game, Action<int, long, long[], Func<string>> tell) : IFightHost
    {
        private RecordedMode? _mode;

        /// <summary>In the fight that runs, or ran last.</summary>
        public (int ToBegin, int Later) LongestWait => _mode?.LongestWait ?? default;

        public bool ForbidsPause => game.ForbidsPause;

        public IGameModeCtrl? generateGameModeCtrl(GameConst.GameMode gameMode) =>
            _mode = game.generateGameModeCtrl(gameMode) is { } mode ? new RecordedMode(mode, tell) : null;

        public void Tell() => _mode?.Tell();

        public void ShowPause() => game.ShowPause();

        public void ShowFailure() => game.ShowFailure();

        public void LockTriedFighters() => game.LockTriedFighters();

        public void OnArcadeMissionFinish() => game.OnArcadeMissionFinish();
    }
}
