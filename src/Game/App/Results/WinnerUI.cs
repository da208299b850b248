using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Kit.Transitions;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Run;
using Yearlight.Input.Menus;
using Yearlight.Modes.Arcade;
using Yearlight.Platform.Tweening;

namespace Yearlight.App.Results;

/// <summary>What a mission of the arcade run has brought; then on to the next one.</summary>
public sealed class WinnerUI : ResultScreen
{
    private readonly FighterBaseParam? _fighter;
    private readonly RewardRow _rewards;
    private readonly ScorePanel _panel;
    private readonly LevelPanel _level;
    private readonly UiNode _words;
    private readonly Text winText;

    private WinnerUI(WinnerScoreVO vo, List<FighterBaseParam?> fighters) : base(fighters, new Image("word-win"))
    {
        _fighter = fighters.FirstOrDefault();
        _words = avatars.Add(new UiNode().At(40, 596, 470, 56)).Hidden();
        _words.Add(new Image("tip").Filling());
        winText = _words.Add(new Text("", "body", "white", 0.5f) { MaxWidth = 430 }.Middle());

        _panel = Add(new ScorePanel(vo));
        _level = _panel.Add(new LevelPanel().At(36, 362));
        _level.Remember(vo.beforeLv, vo.beforeExpPercent);

        _rewards = Add(new RewardRow(vo.ghost, vo.exp, isPaid: true, new("下一场", "CONTINUE"), "还没有领取任何奖励，确定要继续吗？", doContinueGame));
        Add(new KeyBar((MenuKey.LeftRight, "选择"), (MenuKey.Confirm, "确定"), (MenuKey.Exit, "回菜单")));
        _animator["fadin"] = new UiClip(FadeIn, Pose).At(0.5f, ShowPopText).At(0.6f, _level.ShowBottom).AtEnd(FadInComplete);
    }

    protected override UiNode Panel => _panel;

    protected override UiNode Rewards => _rewards;

    public static void Show(WinnerScoreVO vo) => Show(new WinnerUI(vo, Fighters(GameRunModel.I.fightModeData.playerGroup)));

    protected override void ReadKeys(MenuInput keys)
    {
        _rewards.ReadKeys(keys);
        if (keys.WantsBack()) DialogManager.I?.Confirm("退出并返回主菜单？(进度已保存)", backMenu, defaultSelectYes: false);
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
        _rewards.Open();
        TakesKeys = true;
    }

    private void doContinueGame()
    {
        if (IsLeaving) return;
        Leave();
        GlobalUI.I!.transUI.transOutAndEmptyScene(TransType.DARK, 1, AcradeGameCtrl.I.StartNextMission);
    }

    private void backMenu()
    {
        Leave();
        MainMenu.Return();
    }
}
