using Yearlight.App.Kit;
using Yearlight.Battle;
using Yearlight.Battle.Scenes;
using Yearlight.Data.Player;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Engine.Sound;
using Yearlight.Input.Menus;
using Yearlight.Modes.Challenge;
using Yearlight.Player;
using Yearlight.Player.Profile;
using Yearlight.Player.Rewards;
using Yearlight.Player.Saves;

namespace Yearlight.App.Results;

/// <summary>Ends a challenge: opening it pays the rewards, uses the day's attempt and saves. Leaving earlier does neither.</summary>
public sealed class ChallengeGameSetUI : ResultScreen
{
    private const int UsualGhost = 200, UsualExp = 300;

    private readonly LevelPanel _level = new();
    private readonly MissionRewardBtn moreMoneyBtn, moreExpBtn;

    private ChallengeGameSetUI(bool isVictory, int ghost, int exp) : base([Mode?.Player?.BaseData], new Image(isVictory ? "word-win" : "word-lose"), !isVictory)
    {
        AddAll(Panel, Rewards);
        Panel.Add(new Image("panel").Filling());
        Panel.Add(_level.At(30, 320));
        AddRows();

        moreMoneyBtn = Rewards.Add(new RewardCard(RewardType.Ghost, ghost).At(560, 6)).Button;
        moreExpBtn = Rewards.Add(new RewardCard(RewardType.Exp, exp).At(792, 6)).Button;
        Rewards.Add(new Button("返回挑战", "m", align: 0.5f).At(1030, 30, 190, 52).OnClick(BackToChallenges));
        Rewards.Add(new ButtonFace("主菜单", "l", align: 0.5f) { Look = ButtonLook.Focus }.At(1022, 100, 190, 64).OnClick(BackToMenu));
        (MenuKey, string)[] hints = [(MenuKey.Confirm, "主菜单"), (MenuKey.Cancel, "返回挑战")];
        Add(new KeyBar(MissionRewardBtn.IsOffered ? [(MenuKey.Pages, "再得奖励"), .. hints] : hints));
        _animator["fadin"] = new UiClip(FadeIn, Pose).At(0.6f, _level.ShowBottom).AtEnd(FadInComplete);
    }

    protected override UiNode Panel { get; } = new UiNode().Sized(680, 380);

    protected override UiNode Rewards { get; } = new UiNode().Sized(1280, 190);

    private static PlayerModel Player => PlayerCtrl.I.playerModel;

    private static ChallengeModeCtrl? Mode => GameCtrl.I?.getGameModeCtrl() as ChallengeModeCtrl;

    public static void Show(bool isVictory, IReadOnlyList<RewardVO> rewards)
    {
        (int level, float part) = (Player.level, Player.expPercent);
        (int ghost, int exp) = Pay(rewards);
        ChallengeService.I.UseChallengeCount();
        GameSaver.SavePlayerData();
        ChallengeGameSetUI screen = new(isVictory, ghost, exp);
        screen._level.Remember(level, part);
        Show(screen);
    }

    /// <summary>Each thing has a key of its own, so that Confirm always leads to the menu.</summary>
    protected override void ReadKeys(MenuInput keys)
    {
        bool confirm = keys.Confirm(), back = keys.Cancel() | keys.Exit(), ghost = keys.PrevPage(), exp = keys.NextPage();
        if (MissionRewardBtn.IsOffered && ghost) moreMoneyBtn.CallSelect();
        else if (MissionRewardBtn.IsOffered && exp) moreExpBtn.CallSelect();
        if (confirm) BackToMenu();
        else if (back) BackToChallenges();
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

    /// <summary>What was played and how far it went.</summary>
    private void AddRows()
    {
        if (ChallengeService.I.GetcurrentRunData()?.stageData is not { } stage || Mode?.GetStageCtrl() is not { } run) return;
        ChallengePlayerData player = ChallengeService.I.GetcurrentRunData()!.playerData;
        Panel.Add(new Text(stage.config.stageName, "title", "white") { MaxWidth = 460 }.Rimmed()).At(40, 42);
        Panel.Add(new Text($"今日剩余 X{ChallengeService.I.GetDailyRemainingCount(stage.stageId)}", "label", "lamp", 1)).At(644, 42);
        Row(0, "波次", $"{run.GetCurrentWaveIndex()}/{run.GetTotalWaveCount()}");
        Row(1, "击败", $"{stage.DefeatedCount()}");
        Row(2, "最高连击", $"{player.maxCombo}");
        Row(3, "造成伤害", $"{player.totalDamageDealt}");
    }

    private void Row(int line, string name, string value)
    {
        float x = 26 - line * 4, y = 78 + line * 58;
        Panel.Add(new Image("row-idle").At(x, y, 630, 50));
        Panel.Add(new Text(name, "menu")).At(x + 34, y + 25);
        Panel.Add(new Text(value, "menu", "flame", 1)).At(x + 592, y + 25);
    }

    /// <summary>Keys that were still meant for the fight have done nothing until now.</summary>
    private void FadInComplete() => TakesKeys = true;

    private void BackToMenu() => GoTo(MainMenu.Return);

    private void BackToChallenges() => GoTo(static () => GlobalCtrl.I.LoadScene(SceneNames.Challenges));

    private void GoTo(Action next)
    {
        if (IsLeaving) return;
        Leave();
        GlobalAudioCtrl.I?.SFX(UISound.CONFRIM);
        next();
    }
}
