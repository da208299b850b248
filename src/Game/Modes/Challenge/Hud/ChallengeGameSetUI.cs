using Yearlight.App.Kit;
using Yearlight.App.Results;
using Yearlight.Battle;
using Yearlight.Battle.Scenes;
using Yearlight.Data.Player;
using Yearlight.Engine;
using Yearlight.Engine.Models;
using Yearlight.Engine.Sound;
using Yearlight.Input.Menus;
using Yearlight.Platform.Tweening;
using Yearlight.Player;
using Yearlight.Player.Profile;
using Yearlight.Player.Rewards;
using Yearlight.Player.Saves;

namespace Yearlight.Modes.Challenge.Hud;

/// <summary>Ends a run: opening it pays the rewards, uses the day's attempt and saves. Leaving earlier does neither.</summary>
public sealed class ChallengeGameSetUI : MenuScreen
{
    private const float Behind = 0.3f, FadeIn = 0.9f;
    private const int UsualGhost = 200, UsualExp = 300;

    private readonly UiClips _animator = new();
    private readonly UiNode _panel = new UiNode().At(560, 60, 680, 380), _cards = new UiNode().At(0, 470, 1280, 190);
    private readonly LevelPanel _level = new();
    private ResultFigures? avatars;
    private MissionRewardBtn? moreMoneyBtn, moreExpBtn;

    public ChallengeGameSetUI()
    {
        this.Sized(Canvas.Standard.X, Canvas.Standard.Y).Middle();
        (ActiveSelf, TakesKeys, TakesPointer) = (false, false, true);
        _animator["fadin"] = new UiClip(FadeIn, Pose).At(0.6f, _level.ShowBottom).AtEnd(FadInComplete);
    }

    private static PlayerModel Player => PlayerCtrl.I.playerModel;

    public void Show(bool isVictory, IReadOnlyList<RewardVO> rewards)
    {
        _level.Remember(Player.level, Player.expPercent);
        (int ghost, int exp) = Pay(rewards);
        ChallengeService.I.UseChallengeCount();
        GameSaver.SavePlayerData();

        GlobalUI.I?.SetTouchInputEnable(false);
        GameCtrl.I?.UICtrl?.hideBar(animate: true);
        GameUtils.fixTimeScale = new Fix64(Behind);
        GameCtrl.I?.cameraCtrl?.SetOffset(0.5f, 0.8f);
        Build(isVictory, ghost, exp);
        ActiveSelf = true;
        _animator.Play("fadin");
    }

    public void Hide()
    {
        GameUtils.fixTimeScale = Fix64.One;
        ActiveSelf = false;
    }

    /// <summary>Each thing has a key of its own, so that Confirm always leads to the menu.</summary>
    protected override void ReadKeys(MenuInput keys)
    {
        bool confirm = keys.Confirm(), back = keys.Cancel() | keys.Exit(), ghost = keys.PrevPage(), exp = keys.NextPage();
        if (MissionRewardBtn.IsOffered && ghost) moreMoneyBtn?.CallSelect();
        else if (MissionRewardBtn.IsOffered && exp) moreExpBtn?.CallSelect();
        if (confirm) BackToMenu();
        else if (back) BackToChallenges();
    }

    protected override void Destroyed()
    {
        if (ActiveSelf) GameUtils.fixTimeScale = Fix64.One;
        base.Destroyed();
    }

    /// <summary>Who wins neither ghost nor experience still gets a little. Anything else is handed over at once.</summary>
    private static (int Ghost, int Exp) Pay(IReadOnlyList<RewardVO> rewards)
    {
        (int ghost, int exp) = (UsualGhost, UsualExp);
        foreach (RewardVO reward in rewards)
            if (reward.rewardType == RewardType.Exp) exp = reward.rewardValueInt;
            else if (reward.rewardType == RewardType.Ghost) ghost = reward.rewardValueInt;
            else RewardCtrl.I.GetReward(reward, new RewardOptions { saveOnSucc = false });
        PlayerCtrl.I.AddExp(exp);
        PlayerCtrl.I.AddGhost(ghost);
        return (ghost, exp);
    }

    private void Build(bool isVictory, int ghost, int exp)
    {
        Add(new Shade(new Colour(0.03f, 0.03f, 0.1f, 0.5f)));
        Add(new Image("ring").At(30, 110, 440, 440));
        avatars = Add(new ResultFigures([(GameCtrl.I?.getGameModeCtrl() as ChallengeModeCtrl)?.Player?.BaseData]));
        Add(new Image(isVictory ? "word-win" : "word-lose").At(24, 60, isVictory ? 400 : 467, 183));
        (MenuKey, string)[] hints = [(MenuKey.Confirm, "主菜单"), (MenuKey.Cancel, "返回挑战")];
        AddAll(_panel, _cards, new KeyBar(MissionRewardBtn.IsOffered ? [(MenuKey.Pages, "再得奖励"), .. hints] : hints), _animator);
        BuildPanel();

        moreMoneyBtn = _cards.Add(new RewardCard(RewardType.Ghost, ghost).At(560, 6)).Button;
        moreExpBtn = _cards.Add(new RewardCard(RewardType.Exp, exp).At(792, 6)).Button;
        _cards.Add(new Button("返回挑战", "m", align: 0.5f).At(1030, 30, 190, 52).OnClick(BackToChallenges));
        _cards.Add(new ButtonFace("主菜单", "l", align: 0.5f) { Look = ButtonLook.Focus }.At(1022, 100, 190, 64).OnClick(BackToMenu));
    }

    /// <summary>What was played and how far it went.</summary>
    private void BuildPanel()
    {
        _panel.Add(new Image("panel").Filling());
        _panel.Add(_level.At(30, 320));
        if (ChallengeService.I.GetcurrentRunData()?.stageData is not { } stage || (GameCtrl.I?.getGameModeCtrl() as ChallengeModeCtrl)?.GetStageCtrl() is not { } run) return;
        _panel.Add(new Text(stage.config.stageName, "title", "white").Rimmed()).At(40, 50);
        Row(0, "波次", $"{run.GetCurrentWaveIndex()}/{run.GetTotalWaveCount()}");
        Row(1, "击败", $"{stage.DefeatedCount()}");
        Row(2, "今日剩余", $"X{ChallengeService.I.GetDailyRemainingCount(stage.stageId)}");
    }

    private void Row(int line, string name, string value)
    {
        float x = 26 - line * 5, y = 96 + line * 62;
        _panel.Add(new Image("row-idle").At(x, y, 630, 52));
        _panel.Add(new Text(name, "menu")).At(x + 34, y + 26);
        _panel.Add(new Text(value, "menu", "flame", 1)).At(x + 592, y + 26);
    }

    private void Pose(float time)
    {
        avatars?.Enter(time);
        float come = Ease.OutCubic.Between(time, 0.1f, 0.5f), below = Ease.OutCubic.Between(time, 0.25f, 0.65f);
        (_panel.Alpha, _cards.Alpha) = (come, below);
        _panel.At(560 + 60 * (1 - come), 60);
        _cards.At(60 * (1 - below), 470);
    }

    /// <summary>Keys that were still meant for the fight have done nothing until now.</summary>
    private void FadInComplete() => TakesKeys = true;

    private void BackToMenu()
    {
        if (IsLeaving) return;
        Leave();
        GlobalAudioCtrl.I?.SFX(UISound.CONFRIM);
        MainMenu.Return();
    }

    private void BackToChallenges()
    {
        if (IsLeaving) return;
        Leave();
        GlobalAudioCtrl.I?.SFX(UISound.CONFRIM);
        GlobalCtrl.I.LoadScene(ChallengeService.SelectScene);
    }
}
