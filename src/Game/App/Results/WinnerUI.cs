using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Kit.Focus;
using Yearlight.App.Kit.Transitions;
using Yearlight.Data.Player;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Engine.Sound;
using Yearlight.Fighters.Data;
using Yearlight.Input.Menus;
using Yearlight.Modes.Arcade;
using Yearlight.Platform.Tweening;

namespace Yearlight.App.Results;

/// <summary>What a mission of the arcade run has brought; then on to the next one.</summary>
public sealed class WinnerUI : ResultScreen
{
    private readonly FighterBaseParam? _fighter;
    private readonly FocusBtnScroller focusBtnScroller;
    private readonly MissionRewardBtn moreMoneyBtn, moreExpBtn;
    private readonly ScorePanel _panel;
    private readonly LevelPanel _level;
    private readonly UiNode _words;
    private readonly Text winText;

    private WinnerUI(WinnerScoreVO vo, List<FighterBaseParam?> fighters) : base(fighters, new Image("word-win"))
    {
        _fighter = fighters.FirstOrDefault();
        _words = Add(new UiNode().At(40, 596, 470, 56)).Hidden();
        _words.Add(new Image("tip").Filling());
        winText = _words.Add(new Text("", "body", "white", 0.5f) { MaxWidth = 430 }.Middle());

        _panel = Add(new ScorePanel(vo));
        _level = _panel.Add(new LevelPanel().At(36, 362));
        _level.Remember(vo.beforeLv, vo.beforeExpPercent);

        focusBtnScroller = Add(new FocusBtnScroller { direction = FocusBtnScroller.Direction.Horizontal }.Sized(1280, 190));
        moreMoneyBtn = focusBtnScroller.Content.Add(new RewardCard(RewardType.Ghost, vo.ghost).At(560, 6)).Button;
        moreExpBtn = focusBtnScroller.Content.Add(new RewardCard(RewardType.Exp, vo.exp).At(792, 6)).Button;
        focusBtnScroller.Content.Add(new FocusBtnImg("下一场", "CONTINUE", "l").At(1020, 90, 190, 64));
        Add(new KeyBar((MenuKey.LeftRight, "选择"), (MenuKey.Confirm, "确定"), (MenuKey.Exit, "回菜单")));
        _animator["fadin"] = new UiClip(FadeIn, Pose).At(0.5f, ShowPopText).At(0.6f, _level.ShowBottom).AtEnd(FadInComplete);
    }

    protected override UiNode Panel => _panel;

    protected override UiNode Rewards => focusBtnScroller;

    public static void Show(WinnerScoreVO vo) => Show(new WinnerUI(vo, Fighters(GameRunModel.I.fightModeData.playerGroup)));

    protected override void ReadKeys(MenuInput keys)
    {
        bool left = keys.Left(), right = keys.Right(), confirm = keys.Confirm();
        if (left || right) GlobalAudioCtrl.I?.SFX(UISound.SELECT);
        if (left) focusBtnScroller.FocusPrev();
        if (right) focusBtnScroller.FocusNext();
        if (confirm) focusBtnScroller.SelectFocused();
        else if (keys.WantsBack()) DialogManager.I?.Confirm("退出并返回主菜单？(进度已保存)", backMenu, defaultSelectYes: false);
    }

    protected override void Pose(float time)
    {
        base.Pose(time);
        _panel.Count(Ease.OutCubic.Between(time, 0.3f, FadeIn));
    }

    /// <summary>The one who won, then his team. When the last two fell together, nobody stands: then the last of the team.</summary>
    private static List<FighterBaseParam?> Fighters(FighterGoupVO group)
    {
        FighterAssetParam? first = group.currentFighter ?? group.GetAllFighters()?.LastOrDefault();
        return [first?.BaseData, .. (group.GetAllFighters() ?? []).Where(fighter => fighter != first).Select(fighter => fighter?.BaseData)];
    }

    private void ShowPopText()
    {
        winText.Content = _fighter?.winWords is { Count: > 0 } words ? $"「{words[Random.Shared.Next(words.Count)]}」" : "......";
        _words.ActiveSelf = true;
    }

    private void FadInComplete()
    {
        focusBtnScroller.onBtnSelect += onBtnSelect;
        focusBtnScroller.Focus("CONTINUE");
        moreMoneyBtn.Rewarded += FocusWayOn;
        moreExpBtn.Rewarded += FocusWayOn;
        TakesKeys = true;
    }

    private void FocusWayOn() => focusBtnScroller.Focus("CONTINUE");

    private void onBtnSelect(FocusBtnData? data)
    {
        if (data?.value != "CONTINUE" || IsLeaving) return;
        GlobalAudioCtrl.I?.SFX(UISound.CONFRIM);
        if (moreMoneyBtn.isRewarded || moreExpBtn.isRewarded || !MissionRewardBtn.IsOffered) doContinueGame();
        else DialogManager.I?.Confirm("还没有领取任何奖励，确定要继续吗？", doContinueGame, defaultSelectYes: false);
    }

    private void doContinueGame()
    {
        Leave();
        GlobalUI.I!.transUI.transOutAndEmptyScene(TransType.DARK, 1, AcradeGameCtrl.I.StartNextMission);
    }

    private void backMenu()
    {
        Leave();
        MainMenu.Return();
    }
}
