using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.Battle;
using Yearlight.Battle.Effects;
using Yearlight.Core.Physics;
using Yearlight.Engine;
using Yearlight.Engine.Run;
using Yearlight.Fighters;
using Yearlight.Input;
using Yearlight.Input.Sources;
using Yearlight.Modes.Versus;
using Yearlight.Online.Lockstep;
using Yearlight.Online.Protocol;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Protocol.Records;
using Yearlight.Online.Rooms;
using Yearlight.Online.Sessions;
using static Yearlight.Modes.GameModeCtrlConst;

namespace Yearlight.Modes.Online;

/// <summary>
/// A partner at another machine. Each logic frame takes everybody's keys, the local player's too, from the host, so that
/// both machines compute the same fight; without them the fight waits. Between the rounds the machines run on their own and meet
/// at agreed steps; what moved meanwhile begins anew with the round.
/// </summary>
public sealed class OnlinePartner(VersusGameCtrl mode, RoundClock clock) : VersusPartner
{
    private const float SendAgain = 1, LongestGoodbye = 15;

    private readonly List<(byte User, OLInput Input)> _inputs = [];
    private IInput? _localInput;
    private ClientGameLogic? _lockstep;
    private GameStatusMsg? _reportedEnd;
    private bool _isOver;
    private bool _isPauseUsed;
    private float sendGap;
    private float _patience = LongestGoodbye;

    /// <summary>What the host said last.</summary>
    public GameStatusMsg? currentGameStatus { get; private set; }

    private static ClientKCPNetCtrl? Client => ClientKCPNetCtrl.I;

    /// <summary>Players on the network do not wait for each other.</summary>
    public override bool IsPauseAble => false;

    public override TEAMID OwnSide => Client?.playerInfo.userType == PlayerUserType.CLIENT ? TEAMID.P2 : TEAMID.P1;

    public override void Begin() => Client?.Messages.RegisterEvent(ProtocolIDEnum.MsgGameStatus, onGameStateMsg);

    public override void End() => Client?.Messages.RemoveEvent(ProtocolIDEnum.MsgGameStatus, onGameStateMsg);

    /// <summary>The room's host plays on the left, his guest on the right. A fighter who replaces another gets the same source.</summary>
    public override IInput? InputOf(TEAMID team, Func<TEAMID, IInput?> here)
    {
        _localInput ??= here(TEAMID.P1);
        if (OLRoomModel.I.getPlayerByUserType(team == TEAMID.P1 ? PlayerUserType.HOST : PlayerUserType.CLIENT) is not { } player)
        {
            Log.Error("initPlayerInput Error : player is not found !");
            return null;
        }
        if (!_inputs.Exists(known => known.User == player.userId)) _inputs.Add((player.userId, new OLInput()));
        return _inputs.Find(known => known.User == player.userId).Input;
    }

    public override void HearPause(IInput? player1) => AskToLeave();

    /// <summary>A frame of the fight, if the host has sent it.</summary>
    public override RenderStatus Fight(Func<RenderStatus> step)
    {
        _localInput?.render();              // no fighter has it as his own: else a pad that is plugged in now would stay dead
        bool isBehind = false;
        if (_lockstep?.RenderInput(out OrderedDictionary<byte, short> keys, out isBehind) != true) return Wait();
        GameUtils.fixTimeScale = Fix64.One;
        GameCtrl.I.GameRoundFrame = _lockstep.clientFrameId;
        if (_lockstep.clientFrameId == 1) BeginAlike();
        foreach ((byte user, OLInput input) in _inputs) input.setInputData(keys.GetValueOrDefault(user));
        RenderStatus status = step();
        return isBehind && status == RenderStatus.RUNNING ? RenderStatus.RUNNING_IMMEDIATE : status;
    }

    /// <summary>A frame before or after the fight: bodies move, gauges don't.</summary>
    public override RenderStatus Between(Func<RenderStatus> step)
    {
        AskToLeave();
        if (_isOver && _reportedEnd is { } end)
        {
            TakeOver(end);
            _reportedEnd = null;
        }
        RenderStatus status = step();
        GameUtils.fixTimeScale = Fix64.One;
        Rest(true);
        return status;
    }

    public override bool IsRoundReady()
    {
        _isOver = false;                    // an end that is reported from now on is that of the round to come
        return IsReached(NetGameState.ROUND_READY);
    }

    public override bool IsRoundStarted()
    {
        if (!IsReached(NetGameState.ROUND_START)) return false;
        GameRunModel.I.OLParam.recordGameStart();
        return true;
    }

    public override void OnRoundFinish()
    {
        Client?.stopSendInput();
        _isOver = true;
    }

    public override bool IsRoundFinished() => IsReached(NetGameState.ROUND_FIN);

    /// <summary>Noted at once: a loser who leaves before the last picture takes nobody's win with him.</summary>
    public override void OnMatchDecided(bool hasOwnWon) => GameRunModel.I.OLParam.recordGameFinish(hasOwnWon);

    /// <summary>One who does not answer keeps the others from the room only for a while.</summary>
    public override bool IsMatchFinished() => IsReached(NetGameState.GAME_FIN) || (_patience -= Platform.Loop.Clock.FixedDelta) < 0;

    /// <summary>Whether everybody has reached this step. Until then the own arrival is reported again and again.</summary>
    private bool IsReached(NetGameState state)
    {
        if (currentGameStatus is { isSync: true } status && status.gameStatus == state)
        {
            sendGap = 0;
            return true;
        }
        sendGap -= Platform.Loop.Clock.FixedDelta;
        if (sendGap >= 0 || Client == null) return false;
        sendGap = SendAgain;
        Client.gameState = state;
        GameStatusMsg report = state == NetGameState.ROUND_FIN ? getCurrentState() : new GameStatusMsg();
        report.gameStatus = state;
        Client.SendMsg(report);
        return false;
    }

    /// <summary>
    /// Nobody can stop the fight, but whoever presses the pause key may leave it, also while it waits for somebody. The press that
    /// answers the question does not ask it again.
    /// </summary>
    private void AskToLeave()
    {
        bool isAsking = DialogManager.I is { IsAsking: true }, isPressed = _localInput?.pause() == true || PauseKey.IsHeld;
        if (isPressed && !isAsking && !_isPauseUsed)
            DialogManager.I?.Confirm("确定返回主菜单？", MainMenu.Return, defaultSelectYes: false);
        _isPauseUsed = isAsking || isPressed;
    }

    /// <summary>How the round stands on this machine.</summary>
    private GameStatusMsg getCurrentState() => new()
    {
        gameStatus = currentGameStatus?.gameStatus ?? NetGameState.PREPAIR,
        roundTime = clock.IsUnlimited ? GameStatusMsg.NoClock : (byte)clock.Seconds,
        p1Status = getPlayerCurStatus(mode.getP1()),
        p2Status = getPlayerCurStatus(mode.getP2()),
    };

    /// <summary>The keys of whoever sits here, unless they answer a question.</summary>
    private short getLocalInputData() =>
        DialogManager.I is { IsAsking: true } ? (short)0 : new PlayerInputStateDto(_localInput?.getCurrentKeyState() ?? default).Mask;

    private void onGameStateMsg(BaseProtocol received)
    {
        var message = (GameStatusMsg)received;
        Log.Info($"OLTeamGameCtrl.onGameStateMsg {message.gameStatus} {message.isSync}");
        if (currentGameStatus is { isSync: true } last && last.gameStatus == message.gameStatus) return;    // confirmed twice
        currentGameStatus = message;
        if (message.gameStatus == NetGameState.ROUND_START) StartSending();
        if (message.gameStatus is not (NetGameState.ROUND_FIN or NetGameState.GAME_FIN) || _isOver) TakeOver(message);
        else _reportedEnd = message;        // frames before the end may still wait here: they are fought first
    }

    private void StartSending()
    {
        _reportedEnd = null;
        _isOver = false;
        _lockstep = Client?.service?.GetLogic<ClientGameLogic>();
        Client?.startSendInput(getLocalInputData, getCurrentState);
        Client?.gameState = NetGameState.GAME_ING;
        foreach ((_, OLInput input) in _inputs) input.setInputData(null);
    }

    /// <summary>The host's word on clock and fighters holds.</summary>
    private void TakeOver(GameStatusMsg message)
    {
        setPlayerCurStatus(mode.getP1(), message.p1Status);
        setPlayerCurStatus(mode.getP2(), message.p2Status);
        if (!clock.IsUnlimited && message.roundTime != GameStatusMsg.NoClock) clock.Seconds = message.roundTime;
    }

    /// <summary>
    /// The next frame has not come. If the other machine has seen the round's end, this one fetches what led there: what happened last
    /// counts in the next round too, as a transformation. If it can't get there, the round ends here too.
    /// </summary>
    private RenderStatus Wait()
    {
        GameUtils.fixTimeScale = Fix64.Zero;
        AskToLeave();
        if (_reportedEnd is { } end && _lockstep?.AwaitRest() != true)
            mode.roundFinish(end.p1Status?.dead == true || end.p2Status?.dead == true ? RoundFinishType.KO : RoundFinishType.TIME_OVER);
        return RenderStatus.NO_RUNNING;
    }

    private void BeginAlike()
    {
        GameUtils.Reset();
        EffectCtrl.I?.clearAllEffects();
        GameCtrl.I.spritesCtrl.removeGameSprites(destroy: true, static sprite => sprite is not FighterMain);
        GameCtrl.I.poolManager.Clear();                     // what lies there depends on the past too
        PhysicsManager.Instance.BeginRound();
        clock.RestartSecond();
        Rest(false);
        StandReady(mode.getP1(), mode.getMap()!.p1Pos, Fix64.One);
        StandReady(mode.getP2(), mode.getMap()!.p2Pos, -Fix64.One);
    }

    /// <summary>Also from the start's last step to the first frame of the fight: whom his own stance costs life stands there for longer on one machine.</summary>
    private void Rest(bool isResting)
    {
        Rest(mode.getP1(), isResting);
        Rest(mode.getP2(), isResting);
    }

    private static void Rest(FighterMain? fighter, bool isResting)
    {
        fighter?.runData.isResting = isResting;
        fighter?.allowLoseHp = !isResting;
    }

    private static void StandReady(FighterMain? fighter, Fix64Vector2 place, Fix64 facing)
    {
        if (fighter == null) return;
        fighter.Renew();
        fighter.SetPos(place);
        fighter.SetDir(facing);
        fighter.idle();
        if (fighter.MC is not { } film || film.getCurrentPlayParam() is not { } idle) return;
        idle.forcePlay = true;              // it stands there already, but not since the same frame everywhere
        film.play(idle);
        idle.forcePlay = false;
    }

    private static PlayerGameStatus? getPlayerCurStatus(FighterMain? fighter) => fighter == null ? null : new PlayerGameStatus
    {
        x = fighter.getPosition().X,
        y = fighter.getPosition().Y,
        hp = Whole(fighter.runData.hp),
        qi = Whole(fighter.runData.qi),
        energy = Whole(fighter.runData.energy),
        dead = fighter.runData.hp <= Fix64.Zero,
    };

    private static ushort Whole(Fix64 number) => (ushort)Math.Clamp((long)number, 0, ushort.MaxValue);

    private static void setPlayerCurStatus(FighterMain? fighter, PlayerGameStatus? status)
    {
        if (fighter == null || status == null) return;
        Log.Info($"setPlayerCurStatus {fighter.Owner.Name},{status.hp},{status.dead}");
        fighter.runData.hp = new Fix64(status.hp);
        fighter.runData.qi = new Fix64(status.qi);
        fighter.runData.energy = new Fix64(status.energy);
        if (status.dead) fighter.isAlive = false;
    }
}
