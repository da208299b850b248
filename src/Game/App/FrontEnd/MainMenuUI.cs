using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.Platform.Tweening;
using Yearlight.Player;
using Yearlight.Player.Account.Requests;
using Yearlight.Player.Activities.Idle;
using Yearlight.Player.Activities.Missions;
using Yearlight.Player.Activities.SignIn;
using Yearlight.Ui.Activities;
using Yearlight.Ui.Online;

namespace Yearlight.App.FrontEnd;

/// <summary>The pieces of the main menu and their places.</summary>
public sealed class MainMenuUI : UiNode
{
    private const float LineStep = 76, LineLean = 19, SmallRow = 842, ComeInTime = 0.15f, ComeFrom = 40;

    private readonly UiNode _foot, _stand;
    private readonly Dictionary<MenuBtn, Portrait> _heroes = [];
    private Portrait? _hero;
    private Tween? _comingIn;

    public MainMenuUI()
    {
        Size = Canvas.Standard;
        Add(new Backdrop("ground"));
        Scenery = Add(new UiNode().Sized(1280, 720).AtEdge(0.5f, 0));        // figure, words and small buttons stand on the window's lower edge
        Scenery.Add(new Image("ring").At(675, 85, 510, 510));
        _stand = Scenery.Add(new UiNode().Sized(1280, 720));
        Scenery.Add(new Image("fade").Across(390, 330));
        Add(new Image("logo-plain").At(56, 22, 316, 186));
        Modes = Add(new UiNode().Sized(1280, 720));
        NormalContent = Modes.Add(new UiNode().Sized(1280, 720));
        ContentSingle = Modes.Add(new UiNode { ActiveSelf = false }.Sized(1280, 720));
        Beside = Add(new UiNode().Sized(1280, 720));
        _foot = Beside.Add(new UiNode().Sized(1280, 720).AtEdge(0.5f, 0));
        Title = _foot.Add(new Text("", "hero", "flame", 1).Rimmed().At(1216, 552));
        Info = _foot.Add(new Text("", "body", "bone", 1).Rimmed().At(1062, 562));
        Beside.Add(new KeyBar((MenuKey.Move, "选择"), (MenuKey.Confirm, "确定"), (MenuKey.Setting, "设置"), (MenuKey.Exit, "退出")));
        AddModes();
        AddSmallButtons();
        Beside.Add(new UiNode().Sized(1280, 720).AtEdge(0.5f, 1)).Add(new MenuBadge("名片") { info = "看看自己的名片", Opens = static () => DialogManager.I?.ShowDialog("player") }.At(928, 16));
    }

    /// <summary>The fighter of the chosen mode before the lamp ring.</summary>
    public UiNode Scenery { get; }

    /// <summary>Both sets of main buttons, of which one is on.</summary>
    public UiNode Modes { get; }

    /// <summary>The column of all modes.</summary>
    public UiNode NormalContent { get; }

    /// <summary>Room for other buttons, which an edition may show instead.</summary>
    public UiNode ContentSingle { get; }

    /// <summary>What makes room for a sub-menu.</summary>
    public UiNode Beside { get; }

    /// <summary>Name of the focused button, large.</summary>
    public Text Title { get; }

    public Text Info { get; }

    /// <summary>Says what the focused button does. A mode also brings its own fighter, who steps in along the lean.</summary>
    public void Describe(MenuBtn btn)
    {
        (Title.Content, Info.Content) = (btn.Label, btn.InfoLine);
        if (!_heroes.TryGetValue(btn, out Portrait? hero) || hero == _hero) return;
        _hero?.ActiveSelf = false;
        (_hero, hero.ActiveSelf) = (hero, true);
        _comingIn?.Kill();
        _comingIn = Tweens.Run(this, ComeInTime, part =>
        {
            _stand.Alpha = part;
            _stand.Position = new Vector2(-Theme.Current.Lean, 1) * (ComeFrom * (1 - part));
        });
    }

    protected override void Started() => LoadAhead.AllOf(_stand);

    private void AddModes()
    {
        SubMenuCtrler arcade = new("街机", "选择出战的方式"), versus = new("对战", "选择对手与人数");
        arcade.Row(
            Card(MenuBtnType.ACRADE_CLASSIC, "单人闯关", "一人一灯，八场连战", 238, "raskel"),
            Card(MenuBtnType.ACRADE_TEAM, "小队闯关", "三人同行，先后上阵", 238, "sellum", "raskel", "morv"),
            Card(MenuBtnType.ACRADE_CONTINUE, "继续闯关", "从上次停下的那一场接着打", 238, [.. PlayerCtrl.I.playerModel.mission.selectFighters ?? []]));
        versus.Row(
            Card(MenuBtnType.BATTLE_CLASSIC_CPU, "单人对电脑", "一对一，胜两回合", 182, "sellum"),
            Card(MenuBtnType.BATTLE_TEAM_CPU, "小队对电脑", "三人轮流上阵", 182, "tavo", "sellum", "morv"),
            Card(MenuBtnType.BATTLE_CLASSIC_HUMAN, "双人单挑", "同一键盘，两人决斗", 182, "nerin", "raskel"),
            Card(MenuBtnType.BATTLE_TEAM_HUMAN, "双人小队", "各带三人，先后上阵", 182, "nerin", "raskel", "morv"));

        Mode("raskel", new MenuBar(MenuBtnType.UNSET, "街机") { info = "连战八人，把今年的灯带回家", subMenuContent = Add(arcade) });
        Mode("sellum", new MenuBar(MenuBtnType.UNSET, "对战") { info = "与身边的朋友或电脑比试", subMenuContent = Add(versus) });
        Mode("borum", new MenuBar(MenuBtnType.CHALLENGE, "挑战") { info = "守住一波又一波的来敌" });
        Mode("tavo", new MenuBar(MenuBtnType.ONLINE, "联机") { info = OnlineGate.IsOpen ? "局域网与房间对战" : $"局域网与房间对战，{OnlineGate.FirstLevel} 级解锁" });
        Mode("morv", new MenuBar(MenuBtnType.TRAINNING, "训练") { info = "练到闭着眼也能出招" });
    }

    private void AddSmallButtons()
    {
        List<MenuBar> bars =
        [
            Small("签到", "sign", "每天点亮一盏灯", static () => ActivityUI.I.showSign(isAutoShow: false), static () => Day7Track.IsReady),
            Small("任务", "ready", "今天的五件事，做满一百分有大奖", ActivityUI.I.showMissions, static () => DailyMissionService.I.HasReward),
            Small("小礼", "clock", "海上漂来的，灯影送来的", ActivityUI.I.showGifts, static () => HookRewardService.I.CanClaimReward()),
            Small("兑换", "gift", "用兑换码领取奖励", ActivityUI.I.showRedeem),
            Small("设置", "settings", "声音、画面与操作", static () => DialogManager.I?.ShowDialog("setting")),
            Small("名单", "fighter", "谁点亮了这座海峡", static () => DialogManager.I?.ShowDialog("credits")),
        ];
        ServiceSettings pages = ServiceSettings.Current;
        if (pages.feedback.Length > 0) bars.Add(new LinkBtn(MenuBtnType.FEEDBACK, "反馈", "chat", pages.feedback) { info = "告诉我们你的想法" });
        if (pages.moreGames.Length > 0) bars.Add(new LinkBtn(MenuBtnType.MORE_GAMES, "更多", "gamepad", pages.moreGames) { info = "看看别的游戏" });
        bars.Add(Small("退出", "pc", "灯不会灭，下次再来", MenuCtrler.AskToQuit));
        float step = SmallRow / bars.Count;
        for (int i = 0; i < bars.Count; i++) _foot.Add(bars[i].At(380 + i * step, 596, step - 6, 40));
    }

    private static MenuBar Small(string label, string icon, string info, Action opens, Func<bool>? hasNews = null) =>
        new(MenuBtnType.UNSET, label, "s", icon) { info = info, Opens = opens, HasNews = hasNews };

    private void Mode(string hero, MenuBar bar)
    {
        _heroes[bar] = _stand.Add(new Portrait(850, 64, 590) { Reach = 440, Foot = 464 }.Of("AVR_" + hero));
        _heroes[bar].ActiveSelf = false;
        int line = NormalContent.Children.Count;
        bar.isOpen = bar.subMenuContent != null || MenuRoads.Find(bar.type) != null;
        NormalContent.Add(bar.At(140 - line * LineLean, 236 + line * LineStep, 300, 64));
    }

    private static MenuCard Card(MenuBtnType type, string label, string tip, float width, params string[] fighters) =>
        new(type, label, tip, width, fighters) { isOpen = MenuRoads.Find(type) != null };
}
