using System.Runtime.Loader;
using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Stages;
using Yearlight.App.Startup;
using Yearlight.Battle;
using Yearlight.Battle.Scenes;
using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Engine.Assets;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Online;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Protocol.Records;
using Yearlight.Online.Rooms;
using Yearlight.Online.Sessions;
using Yearlight.Online.Sessions.Transport;
using Yearlight.Platform.Headless;
using Yearlight.Platform.Input;
using Yearlight.Platform.Objects;
using Yearlight.Platform.Scenes;
using Yearlight.Player;
using Yearlight.Player.Locks;

namespace Yearlight.Fixtures.Machines;

/// <summary>
/// A whole game without a window. Machines of different names have code and statics of their own, so that a test can hold two of
/// them; they are talked to by plain numbers and texts only.
/// </summary>
public sealed class Machine : IRoomScreen, IDisposable
{
    private static readonly Key[] Keys = [Key.W, Key.S, Key.A, Key.D, Key.J, Key.K, Key.L, Key.U, Key.I, Key.O];

    /// <summary>Loading a machine's code and making it ready takes longer than most fights, so the next test uses it too.</summary>
    private static readonly Dictionary<string, OwnCode> Codes = [];

    private readonly HeadlessGame _game = new();
    private readonly IDatagramNetwork _network;
    private readonly Random _fingers;
    private double _nextKeys;
    private OLRoomBaseCtrl? _room;
    private Task _loading = Task.CompletedTask;

    /// <param name="isWatched">With camera, sounds and gauges.</param>
    /// <param name="fingers">The seed of what the player presses.</param>
    public Machine(bool isWatched, int fingers, Action<string, int, int, byte[]> send, Action<int, long, long[], Func<string>> tellFrame)
        : this(isWatched, fingers, beforeHearing => new Cable(send, beforeHearing), new KcpSettings(), tellFrame) { }

    /// <param name="plugIn">Makes the network, which calls what it is given before each look at what has come.</param>
    public Machine(bool isWatched, int fingers, Func<Action, IDatagramNetwork> plugIn, KcpSettings settings, Action<int, long, long[], Func<string>> tellFrame)
    {
        Fights = new RecordedMode.Host(new AppFightHost(), tellFrame);
        _network = plugIn(Fights.Tell);
        _fingers = new Random(fingers);
        _game.Host.Provide(new OnlineSettings { Network = _network, Kcp = settings });
        _game.Host.Provide<IFightHost>(Fights);
        PlayerServices.Install(_game.Host);
        foreach (string scene in new[] { SceneNames.Online, SceneNames.Selection, SceneNames.Order, SceneNames.Menu }) _game.Host.Scenes.Register(scene, static () => new NoScene());
        _game.Host.Scenes.Register(SceneNames.Fight, () => isWatched ? new FightStage() : new BareFight());
        LoadPersistentObjects.Execute();
        if (isWatched) _game.Host.World.Add(new SceneObject("GlobalUI", new GlobalUI()));
        GameRunModel.I.init();
        GlobalCtrl.I.LoadScene(SceneNames.Online);
        _game.Host.Scenes.Changed += scene =>
        {
            if (scene == SceneNames.Order) GlobalCtrl.I.LoadScene(SceneNames.Fight);
        };
    }

    private static ClientKCPNetCtrl Client => ClientKCPNetCtrl.I!;

    public RecordedMode.Host Fights { get; }

    public string Scene => _game.Host.Scenes.Active;

    public int Players => OLRoomModel.I.roomStatus.playerNum;

    /// <summary>The step of the round that this machine has reported last.</summary>
    public string Step => Client.gameState.ToString();

    /// <summary>It still loads the fight. What has gone wrong there is thrown here.</summary>
    public bool IsBusy
    {
        get
        {
            if (_loading.IsCompleted) _loading.GetAwaiter().GetResult();
            return !_loading.IsCompleted;
        }
    }

    /// <summary>The last round of the match has been counted.</summary>
    public bool IsDecided => GameRunModel.I.fightModeData.gameFinished;

    /// <summary>The player here has won the last match.</summary>
    public bool IsWinner => GameRunModel.I.OLParam is { justPlayed: true, justWin: true };

    /// <summary>Online matches that his profile counts as won.</summary>
    public int Wins => PlayerCtrl.I.playerModel.statistics.onlineStatistics.winCount;

    /// <summary>Whom the player here has fought with, as his profile knows it.</summary>
    public string OwnFighters => string.Join(',', PlayerCtrl.I.playerModel.statistics.fighterStatistics.Select(static fighter => fighter.fighterId).DefaultIfEmpty("nobody"));

    /// <summary>The match as this machine has seen it.</summary>
    public string Result
    {
        get
        {
            FightModeData fight = GameRunModel.I.fightModeData;
            return $"{fight.playerGroup.winCount}:{fight.enemyGroup.winCount} {GameRunModel.I.OLParam.justPlayed} {GameRunModel.I.OLParam.justWin}";
        }
    }

    /// <summary>Switches a machine on.</summary>
    public static object Boot(string name, params object[] setUp)
    {
        string file = typeof(Machine).Assembly.Location;
        if (!Codes.TryGetValue(name, out OwnCode? code)) Codes.Add(name, code = new OwnCode(Path.GetDirectoryName(file)!));
        return Activator.CreateInstance(code.LoadFromAssemblyPath(file).GetType(typeof(Machine).FullName!)!, setUp)!;
    }

    public void Deliver(int port, string fromAddress, int fromPort, byte[] datagram) => ((Cable)_network).Deliver(port, fromAddress, fromPort, datagram);

    /// <summary>One display frame.</summary>
    public void Turn(double seconds, bool isPlaying)
    {
        if (isPlaying && _game.Host.Clock.Time > _nextKeys) PressOthers();
        if (Scene == SceneNames.Online) _room?.Render();
        InOwnThread(() => _game.RunFrames(1, seconds));
    }

    public void OpenRoom()
    {
        ServerKCPNetCtrl.I!.InitServer();
        ServerKCPNetCtrl.I.StartServer();
        Enter("127.0.0.1", PlayerUserType.HOST, new CreateRoomMsg { playerInfo = new PlayerInfo { name = "host" } }, new OLRoomHostCtrl(this));
    }

    public void JoinRoom(string address) =>
        Enter(address, PlayerUserType.CLIENT, new JoinRoomMsg { playerInfo = new PlayerInfo { name = "guest" } }, new OLRoomClientCtrl(this));

    /// <summary>After a match the room's screen opens again.</summary>
    public void ReturnToRoom() => _room?.Start();

    public void Ready() => (_room as OLRoomClientCtrl)?.sendReady();

    public void Start() => (_room as OLRoomHostCtrl)?.sendStartGame();

    public bool IsEverybodyReady => OLRoomModel.I.IsAllPlayerReady();

    public void PressPause() => _game.Devices.Press(Key.Escape);

    /// <summary>Plugs a pad in and holds its menu button.</summary>
    public void PressPauseOnNewPad() => _game.Devices.PlugIn().Find("start")!.Feed(true);

    /// <summary>A question is open here.</summary>
    public bool IsAsked => DialogManager.I is { IsAsking: true };

    public void GoToMenu() => GlobalCtrl.I.LoadScene(SceneNames.Menu);

    /// <summary>Leaves the room for the choice of fighters, and makes it.</summary>
    public void Choose(string fighter, string assist)
    {
        OLManager.I!.Picks.GoSelect(OLSelectType.FIGHTER_SINGLE);
        _game.RunFrames(1);
        GlobalModel model = GlobalModel.I;
        GameRunModel.I.fightModeData.playerGroup.SetSelectFighters(Fighters([fighter]), model.fZModel.GetFZParam(assist));
        _game.Host.Get<IOnlineSelection>().SelectSuccess();
    }

    /// <summary>What both sides have chosen, as this machine knows it.</summary>
    public string Picks => $"{OLRoomModel.I.roomStatus.p1Select} - {OLRoomModel.I.roomStatus.p2Select}";

    /// <summary>Loads what both players have chosen.</summary>
    public void Prepare(string left, string right, int roundTime, float lifeRate)
    {
        GameRunSetting setting = GameRunModel.I.currentSetting;
        (setting.roundTime, setting.lifeRate, setting.infinite) = (roundTime, lifeRate, true);
        InOwnThread(() => _loading = LoadFight(left.Split(','), right.Split(',')));
    }

    /// <summary>The room's screen closes.</summary>
    void IRoomScreen.GameWillStart()
    {
        _room?.Stop();
        GlobalCtrl.I.LoadScene(SceneNames.Order);
    }

    void IRoomScreen.UpdateRoomName() { }

    void IRoomScreen.UpdateStatusUI() { }

    void IRoomScreen.updatePlayerInfo() { }

    void IRoomScreen.SetMainBtnEnable(bool v) { }

    void IRoomScreen.SetStatusBtnEnable(bool v) { }

    void IRoomScreen.SetReadyBtnEnable(bool v) { }

    public void Dispose() => _game.Dispose();

    /// <summary>What is awaited meanwhile goes on in this machine's frames, not beside them.</summary>
    private void InOwnThread(Action act)
    {
        SynchronizationContext? outer = SynchronizationContext.Current;
        _game.Host.MainThread.Install();
        act();
        SynchronizationContext.SetSynchronizationContext(outer);
    }

    private async Task LoadFight(string[] left, string[] right)
    {
        await ResourceManager.LoadAndCacheAB(ResourceManager.CacheType.DEFAULT, [ResUtils.getABUrl("gamedata")], true);
        GlobalModel model = GlobalModel.I;
        model.LoadGameData();
        model.gameSettingModel.InitDefault();
        GameRunModel.I.gameMode = left.Length > 1 ? GameConst.GameMode.TEAM_VS_OL : GameConst.GameMode.SINGLE_VS_OL;
        FightModeData fight = GameRunModel.I.fightModeData;
        fight.playerGroup.SetSelectFighters(Fighters(left), model.fZModel.GetSelectList()[0]);
        fight.enemyGroup.SetSelectFighters(Fighters(right), model.fZModel.GetSelectList()[^1]);
        fight.mapSelect = model.mapModel.GetMapParam("desert");
        await GlobalCtrl.I.LoadGameAssets();
    }

    private static List<FighterBaseParam> Fighters(string[] ids) => [.. ids.Select(static id => GlobalModel.I.fighterModel.GetFighterParam(id)!)];

    private void Enter(string address, PlayerUserType type, MsgBase request, OLRoomBaseCtrl room)
    {
        Client.playerInfo.userType = type;
        Client.StartClient();
        Call(5);

        // Whom the host has given up on the way, on a machine too busy for both, asks again as a player would.
        void Call(int tries) => Client.Connect(address, (isConnected, isInited) =>
        {
            if (!isConnected && tries > 1) Call(tries - 1);
            if (!isInited) return;
            Client.SendMsg(request);
            _room = room;
            room.Start();
        });
    }

    /// <summary>Wild fingers: mostly toward the middle of things, never the same for long.</summary>
    private void PressOthers()
    {
        _nextKeys = _game.Host.Clock.Time + 0.05 + _fingers.NextDouble() * 0.4;
        _game.Devices.Release(Keys);
        for (int i = _fingers.Next(4); i > 0; i--) _game.Devices.Press(Keys[_fingers.Next(Keys.Length)]);
    }

    private sealed class OwnCode(string folder) : AssemblyLoadContext("machine")
    {
        protected override System.Reflection.Assembly? Load(System.Reflection.AssemblyName name) =>
            name.Name!.StartsWith("Yearlight.", StringComparison.Ordinal) ? LoadFromAssemblyPath(Path.Combine(folder, name.Name + ".dll")) : null;
    }

    private sealed class NoScene : Scene
    {
        public override void Build(World world) { }
    }

    private sealed class BareFight : Scene
    {
        public override void Build(World world)
        {
            FightLayers.Name(world.Layers);
            world.Add(new SceneObject("fight", new GameCtrl()));
        }
    }
}
