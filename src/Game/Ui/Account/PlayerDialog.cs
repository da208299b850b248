using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Kit.Effects;
using Yearlight.App.Kit.Focus;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Events;
using Yearlight.Engine.Models;
using Yearlight.Engine.Sound;
using Yearlight.Platform.Loop;
using Yearlight.Player;
using Yearlight.Player.Account;
using Yearlight.Player.Profile;

namespace Yearlight.Ui.Account;

/// <summary>The player's card: who he is, what he has, how he plays. His favourite fighters take turns on it.</summary>
public sealed class PlayerDialog : DialogBase
{
    private const int MostFighters = 3, LongestPassTime = 99 * 60;
    private const float FighterGap = 5, TextGap = 1;

    private readonly Text nickNameText, lvText, expText, singleScoreText, teamScoreText, singleTimeText, teamTimeText, fighterNameText, fighterStaText;
    private readonly Image _expBar;
    private readonly ValueCell _ghost, _unlocked, _tickets, _playTime;
    private readonly PortraitSlab fighterAvatar;
    private readonly Image[] _dots = new Image[MostFighters];
    private readonly FocusBtnScroller _buttons;
    private readonly FocusBtnImg _accountBtn;
    private float _renderFighterGap, _renderTextGap;
    private int _renderFighterIndex;
    private List<FighterStatisticsVO> _mostUseFighters = [];

    public PlayerDialog() : base(1060, 586)
    {
        Add(new Text("渡客名片", "heading", "lamp").At(66, 42));
        fighterAvatar = Add(new PortraitSlab(462, 440).At(14, 72));
        Add(new Text("最常用", "label", "lamp").Rimmed().At(100, 382));
        fighterNameText = Add(new Text("", "title", "white") { MaxWidth = 260 }.Rimmed().At(92, 418));
        fighterStaText = Add(new Text("", "note", "bone") { UpAlign = 1 }.At(74, 448, 330, 0));
        for (int i = 0; i < MostFighters; i++) _dots[i] = Add(new Image("dot").At(190 + i * 20, 526));
        nickNameText = Add(new Text("", "title", "white") { MaxWidth = 210 }.At(482, 96));
        lvText = Add(new Text("", "heading", "lamp").At(710, 98));
        Add(new Image("exp").At(484, 132, 386, 12));
        _expBar = Add(new Image("exp-fill").At(484, 132, 386, 12));
        expText = Add(new Text("", "tag", "mist", 1) { MaxWidth = 112 }.At(996, 138));
        _ghost = Add(new ValueCell("ghost", "战魂").At(474, 162));
        _unlocked = Add(new ValueCell("fighter", "已解锁").At(742, 162));
        _tickets = Add(new ValueCell("ticket", "试玩券").At(474, 238));
        _playTime = Add(new ValueCell("clock", "游戏时间").At(742, 238));
        Add(new Text("最高分", "tag", "mist").At(692, 344));
        Add(new Text("最快通关", "tag", "mist").At(872, 344));
        (singleScoreText, singleTimeText) = Line("单人", 0);
        (teamScoreText, teamTimeText) = Line("小队", 1);
        _buttons = Add(new FocusBtnScroller().At(470, 480, 560, 80));
        _buttons.Content.Add(new FocusBtnImg("改名", "RENAME").At(0, 16, 150, 52));
        _accountBtn = _buttons.Content.Add(new FocusBtnImg("登录", "LOGIN").At(196, 16, 150, 52));
        _buttons.Content.Add(new FocusBtnImg("关闭", "CLOSE").At(392, 16, 150, 52));
        _buttons.onBtnSelect += OnBtnSelect;
    }

    public override (MenuKey Key, string What)[] KeyHints => [(MenuKey.LeftRight, "选择"), (MenuKey.Confirm, "确定"), (MenuKey.Cancel, "关闭")];

    private static PlayerModel Player => PlayerCtrl.I.playerModel;

    public override void BeforeShow()
    {
        updatePlayerInfo(null);
        _buttons.Focus(0);
        UIEvent.listen(uiEventHandler);
        foreach (GameEventType type in AccountEvents) GameEvent.listen(type, updatePlayerInfo);
    }

    public override void BeforeClose()
    {
        base.BeforeClose();
        StopListening();
        fighterAvatar.Show(null);
    }

    public override void render()
    {
        renderFighter();
        renderText();
    }

    public override void renderInput()
    {
        bool left = menuInput.Left(), right = menuInput.Right(), confirm = menuInput.Confirm();
        if (left || right) GlobalAudioCtrl.I?.SFX(UISound.SELECT);
        if (left) _buttons.FocusPrev();
        if (right) _buttons.FocusNext();
        if (confirm) _buttons.SelectFocused();
        else if (IsCancelled(menuInput)) Close();
    }

    protected override void Destroyed()
    {
        StopListening();
        base.Destroyed();
    }

    private static GameEventType[] AccountEvents { get; } =
        [GameEventType.USER_INFO_UPDATE, GameEventType.LOGIN, GameEventType.LOGOUT, GameEventType.AFTER_LOAD_SAVE];

    private static string getScore(long score) => score > 0 ? $"{score}" : "---";

    private static string getPassTime(int seconds) => seconds is > 0 and <= LongestPassTime ? UIUtils.formatSecond(seconds, "mm\"ss'") : "---";

    private (Text Score, Text Time) Line(string name, int row)
    {
        UiNode line = Add(new UiNode().At(470 - row * 4, 372 + row * 50, 520, 44));
        line.Add(new Image("row-idle").Filling());
        line.Add(new Text(name, "button", "lamp").At(38, 22));
        return (line.Add(new Text("", "button", "white").At(218, 22)), line.Add(new Text("", "button", "white").At(398, 22)));
    }

    private void StopListening()
    {
        UIEvent.unListen(uiEventHandler);
        foreach (GameEventType type in AccountEvents) GameEvent.unListen(type, updatePlayerInfo);
    }

    private void OnBtnSelect(FocusBtnData? data)
    {
        if (!isActive) return;
        GlobalAudioCtrl.I?.SFX(UISound.CONFRIM);
        switch (data?.value)
        {
            case "CLOSE":
                Close();
                break;
            case "RENAME":
                OLGameService.I.modifyUserInfo();
                break;
            case "LOGIN":
                DialogManager.I?.ShowDialog("login");
                break;
            case "LOGOUT":
                DialogManager.I?.Confirm("确定要退出登录吗？", LogOut);
                break;
        }
    }

    /// <summary>The last save goes out first, which may take a while.</summary>
    private void LogOut()
    {
        _accountBtn.SetData(new FocusBtnData("退出中…", ""));
        OLGameService.I.logout().Report("Logging out");
    }

    private void updatePlayerInfo(object? param)
    {
        PlayerStatisticsVO statistics = Player.statistics;
        ShowValues();
        _tickets.Value = $"{Player.tryTicket}";
        singleScoreText.Content = getScore(statistics.singleStatistics.HighestScore);
        teamScoreText.Content = getScore(statistics.teamStatistics.HighestScore);
        singleTimeText.Content = getPassTime(statistics.singleStatistics.minPassTime);
        teamTimeText.Content = getPassTime(statistics.teamStatistics.minPassTime);
        _playTime.Value = UIUtils.formatMinutes(Player.otherSave.getGameLastMinutes(), "hh小时mm分钟");
        initMostUseFighter();
        nickNameText.Content = OLGameService.I.GetNickName();
        _accountBtn.SetData(OLGameService.I.IsLoggedIn ? new FocusBtnData("退出登录", "LOGOUT") : new FocusBtnData("登录", "LOGIN"));
    }

    private void initMostUseFighter()
    {
        _mostUseFighters = [.. Player.statistics.fighterStatistics.OrderByDescending(static fighter => fighter.useCount).Take(MostFighters)];
        if (_mostUseFighters.Count == 0) _mostUseFighters.Add(Player.getMostUseFighter());
        _renderFighterGap = FighterGap;
        _renderFighterIndex = 0;
        showFighter();
    }

    private void showFighter()
    {
        FighterStatisticsVO shown = _mostUseFighters[_renderFighterIndex];
        for (int i = 0; i < MostFighters; i++)
            _dots[i].Show(i == _renderFighterIndex ? "dot-on" : "dot").ActiveSelf = i < _mostUseFighters.Count && _mostUseFighters.Count > 1;
        if (!GlobalModel.I.fighterModel.IsExistFighter(shown.fighterId))
        {
            fighterAvatar.Show(null);
            fighterNameText.Content = fighterStaText.Content = "";
            return;
        }
        FighterBaseParam fighter = GlobalModel.I.fighterModel.GetFighterParam(shown.fighterId);
        fighterAvatar.Show(fighter.avatar);
        fighterNameText.Content = fighter.fighterName;
        fighterStaText.Content = $"TOP {_renderFighterIndex + 1}   出场：{shown.useCount}   胜：{shown.winCount}   负：{shown.loseCount}\n最大连击：{shown.maxHits}";
    }

    private void renderFighter()
    {
        if ((_renderFighterGap -= GameHost.I.Clock.DisplayDelta) > 0) return;
        _renderFighterGap = FighterGap;
        if (_mostUseFighters.Count < 2) return;
        _renderFighterIndex = (_renderFighterIndex + 1) % _mostUseFighters.Count;
        showFighter();
    }

    private void renderText()
    {
        if ((_renderTextGap -= GameHost.I.Clock.DisplayDelta) > 0) return;
        ShowValues();
    }

    private void ShowValues()
    {
        _renderTextGap = TextGap;
        lvText.Content = $"L{Player.level}";
        expText.Content = $"{Player.exp} / {Player.nextExp}";
        _expBar.Part = Player.expPercent;
        _ghost.Value = $"{Player.ghost}";
        _unlocked.Value = $"{Player.unLockFighterIds.Count}人";
    }

    private void uiEventHandler(UIEventType type)
    {
        if (type == UIEventType.TRY_TICKET_UPDATE) _tickets.Value = $"{Player.tryTicket}";
        else if (type is UIEventType.GHOST_UPDATE or UIEventType.EXP_UPDATE) ShowValues();
    }
}
