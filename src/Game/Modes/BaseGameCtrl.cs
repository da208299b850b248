using Yearlight.Battle;
using Yearlight.Battle.Stage;
using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Fighters;
using Yearlight.Input;
using Yearlight.Input.Computer;

namespace Yearlight.Modes;

/// <summary>What every mode keeps: the fighters of each side, the stage, the round's clock and the players' input.</summary>
public abstract class BaseGameCtrl
{
    private static readonly List<FighterMain> _emptyList = [];

    private readonly SortedDictionary<TEAMID, List<FighterMain>> _teamPlayers = [];
    private readonly List<FighterMain> _allPlayersCache = [];
    private readonly List<IGameSprite> _cameraTargetsCache = [];
    private readonly List<IInput> _inputs = [];

    protected BaseGameCtrl() => Clock = new RoundClock(onGameTimeSec, onGameTimeOver);

    /// <summary>The computer plays for player 1 too, for whoever looks at fights.</summary>
    public static bool IsWatched { get; set; }

    protected RoundClock Clock { get; }

    protected static FightModeData FightData => GameRunModel.I.fightModeData;

    protected MapMain? _map { get; private set; }

    /// <summary>The product is taken in floating point, as everywhere where settings meet the fight.</summary>
    private static Fix64 StartHp => new(GameRunModel.I.currentSetting.lifeRate * GlobalModel.I.gameConfigModel.hpMax);

    public MapMain? getMap() => _map;

    /// <summary>All fighters in the order in which they were registered: the live list.</summary>
    public virtual List<FighterMain> getPlayers() => _allPlayersCache;

    public virtual List<IGameSprite> getCameraFocousTargets() => _cameraTargetsCache;

    public FighterMain? getP1() => GetTeamFirstPlayer(TEAMID.P1);

    public FighterMain? getP2() => GetTeamFirstPlayer(TEAMID.P2);

    public List<FighterMain> GetTeamPlayers(TEAMID team) => _teamPlayers.GetValueOrDefault(team, _emptyList);

    public FighterMain? GetTeamFirstPlayer(TEAMID team) => GetTeamPlayers(team) is [var first, ..] ? first : null;

    public float getGameTimeRate() => Clock.Rate;

    /// <summary>The base loads what assists need; modes build the fight after it.</summary>
    public virtual void init()
    {
        GameCacheUtil.CacheFighterFZ(FightData.playerGroup.assister);
        GameCacheUtil.CacheFighterFZ(FightData.enemyGroup.assister);
    }

    public virtual void destroy()
    {
        UnRegisterAllPlayers();
        _map = null;
    }

    public virtual void RenderBeforeCollision()
    {
        DistanceLimit.LimitX(_allPlayersCache);
        DistanceLimit.LimitY(_allPlayersCache);
    }

    public virtual void afterRender() { }

    /// <summary>The input sources of all fighters that have one.</summary>
    public List<IInput> GetInputs()
    {
        _inputs.Clear();
        foreach (FighterMain fighter in _allPlayersCache)
            if (fighter.inputer is { } input) _inputs.Add(input);
        return _inputs;
    }

    /// <summary>The new fighter takes the old one's place. A computer opponent goes on thinking in it.</summary>
    public virtual void onSwitchFighter(FighterMain oldFighter, FighterMain newFighter)
    {
        UnRegisterPlayer(oldFighter);
        RegisterPlayer(newFighter);
        if (newFighter.inputer is AIInput && oldFighter.Owner.Get<FighterAICtrl>() is { } old) StartAI(newFighter, old.level);
        GameCtrl.I.syncCameraFocus();
    }

    protected virtual void resetGameTime() => Clock.Reset();

    /// <summary>One second of fight time passed.</summary>
    protected virtual void onGameTimeSec() { }

    protected virtual void onGameTimeOver() { }

    /// <summary>Once in each logic frame in which the round runs.</summary>
    protected void renderGameTime() => Clock.Advance((float)GameUtils.getFixedGameDeltaTime());

    protected void RegisterPlayer(FighterMain fighter)
    {
        TEAMID team = fighter.getTeam()!.id;
        if (!_teamPlayers.TryGetValue(team, out List<FighterMain>? list)) _teamPlayers[team] = list = [];
        list.Add(fighter);
        _allPlayersCache.Add(fighter);
        _cameraTargetsCache.Add(fighter);
    }

    protected void UnRegisterPlayer(FighterMain fighter)
    {
        if (_teamPlayers.TryGetValue(fighter.getTeam()!.id, out List<FighterMain>? list)) list.Remove(fighter);
        _allPlayersCache.Remove(fighter);
        _cameraTargetsCache.Remove(fighter);
    }

    protected void UnRegisterAllPlayers()
    {
        _teamPlayers.Clear();
        _allPlayersCache.Clear();
        _cameraTargetsCache.Clear();
    }

    protected void InitMap() => _map = GameCtrl.I.InitMap();

    /// <summary>Builds a side's fighter at its place, with full life, and registers it.</summary>
    protected FighterMain AddPlayer(TeamVO team, FighterAssetParam asset, IInput? input)
    {
        FighterMain fighter = MakePlayer(team, asset, input);
        RegisterPlayer(fighter);
        return fighter;
    }

    protected FighterMain MakePlayer(TeamVO team, FighterAssetParam asset, IInput? input)
    {
        Fix64Vector2 place = team.id == TEAMID.P1 ? _map!.p1Pos : _map!.p2Pos;
        FighterMain fighter = GameCtrl.I.spritesCtrl.addFighter(asset, place, input, team)
            ?? throw new InvalidDataException($"The fighter \"{asset.BaseData?.id}\" cannot be built. Build the content again.");
        fighter.runData.hpMax = StartHp;
        fighter.runData.hp = fighter.runData.hpMax;
        if (IsWatched && team.id == TEAMID.P1) StartAI(fighter, fighterAIConst.AILevel.EXPERT);
        return fighter;
    }

    /// <summary>The two look at each other; the second of two equal fighters wears other colours.</summary>
    protected static void PlaceFaceToFace(FighterMain player1, FighterMain player2)
    {
        if (IdOf(player1) == IdOf(player2)) GameFactory.updateFighterMaterial(player2, true);
        player1.SetDir(Fix64.One);
        player2.SetDir(-Fix64.One);
    }

    protected static string? IdOf(FighterMain fighter) => (fighter.assetSprite?.param as FighterAssetParam)?.BaseData?.id;

    protected internal static void StartAI(FighterMain fighter, fighterAIConst.AILevel level)
    {
        FighterAICtrl ai = fighter.Owner.GetOrAdd<FighterAICtrl>();
        ai.level = level;
        ai.enableAI();
    }

    /// <summary>The input of a side's fighter: a person's, or the computer's where the mode has one.</summary>
    protected virtual IInput? initPlayerInput(TEAMID team) => team switch
    {
        TEAMID.P1 => IsWatched ? new AIInput() : PlayerInputs.GetP1Input(),
        TEAMID.P2 when GameModes.Current.Rival == Rival.Computer => new AIInput(),
        TEAMID.P2 => PlayerInputs.GetP2Input(),
        _ => null,
    };
}
