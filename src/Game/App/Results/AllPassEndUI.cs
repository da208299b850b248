using Yearlight.App.Kit;
using Yearlight.App.Kit.Effects;
using Yearlight.App.Kit.Transitions;
using Yearlight.Data.Player;
using Yearlight.Engine.Run;
using Yearlight.Input.Menus;
using Yearlight.Player;
using Yearlight.Player.Profile;
using Yearlight.Player.Rewards;
using Yearlight.Player.Saves;

namespace Yearlight.App.Results;

/// <summary>What a whole arcade run was worth. Whatever is not taken for a video is paid plainly on leaving.</summary>
public sealed class AllPassEndUI : MenuScreen
{
    private const float Uncover = 3;
    private const int LeastReward = 300, MostReward = 3000;

    private readonly RewardRow _rewards;
    private readonly LevelPanel _level;

    public AllPassEndUI()
    {
        Size = Canvas.Standard;
        TakesKeys = false;
        GameRunModel run = GameRunModel.I;
        PlayerModel player = PlayerCtrl.I.playerModel;
        long score = run.fightModeData.missionScore;

        Add(new Backdrop("ground"));
        Add(new Image("ring").At(30, 110, 440, 440));
        ResultFigures figures = Add(new ResultFigures(run.fightModeData.playerGroup.fighterSelects ?? []));
        figures.Enter(float.MaxValue);

        UiNode panel = Add(new UiNode().At(560, 40, 680, 420));
        panel.Add(new Image("panel").Filling());
        panel.Add(new Text("全部通关", "heading", "lamp").At(40, 44));
        panel.Add(new Text("当前难度：" + getHardLevel(run.currentSetting.comLevel), "menu").At(40, 120));
        panel.Add(new Text("最终得分：" + score, "menu").At(40, 180));
        panel.Add(new Text("通关时间：" + TimeText(run.fightModeData.missionTime), "menu").At(40, 240));
        panel.Add(new Text(getRank(score), "hero", "flame", 0.5f) { Scale = new(2.4f) }.Rimmed().At(540, 180));
        _level = panel.Add(new LevelPanel().At(36, 362));
        _level.Remember(player.level, player.expPercent);

        int reward = BaseReward(score);
        _rewards = Add(new RewardRow(reward, reward * 2, isPaid: false, new("主菜单", "MENU"), "还没有领取任何奖励，确定返回主菜单吗？", doBackMenu).At(0, 470));
        Add(new KeyBar((MenuKey.LeftRight, "选择"), (MenuKey.Confirm, "确定")));
    }

    public static string getHardLevel(int comLevel) => comLevel switch
    {
        1 => "非常简单",
        2 => "简单",
        3 => "中等",
        4 => "困难",
        5 => "非常困难",
        6 => "极难",
        _ => "",
    };

    public static string getRank(long score) => score switch
    {
        > 100000 => "S",
        > 80000 => "A",
        > 50000 => "B",
        > 30000 => "C",
        > 20000 => "D",
        _ => "E",
    };

    /// <summary>In ghost; in experience it is twice as much.</summary>
    public static int BaseReward(long score) => (int)Math.Clamp(score / 100, LeastReward, MostReward);

    /// <summary>Pays the run of who closes the window before this screen has come.</summary>
    public static void PayUnseen()
    {
        int reward = BaseReward(GameRunModel.I.fightModeData.missionScore);
        RewardCtrl.I.GetReward([new RewardVO(RewardType.Ghost, reward), new RewardVO(RewardType.Exp, reward * 2)], new RewardOptions { showCommonAlert = false });
    }

    /// <summary>125 seconds are 02"05'.</summary>
    public static string TimeText(int seconds) => UIUtils.formatSecond(seconds, "mm\"ss'");

    protected override void Started()
    {
        AtEnd(PayRest);
        GlobalUI.I?.transUI.transIn(TransType.DARK, Uncover, transInComplete);
        _level.ShowBottom();
    }

    protected override void ReadKeys(MenuInput keys) => _rewards.ReadKeys(keys);

    private void transInComplete()
    {
        _rewards.Open();
        TakesKeys = true;
    }

    private void doBackMenu()
    {
        if (IsLeaving) return;
        Leave();
        PayRest();
        MainMenu.Return();
    }

    /// <summary>Who closes the window on this screen has cleared the run too.</summary>
    private void PayRest()
    {
        if (_rewards.PayRest()) GameSaver.SavePlayerData();
    }
}
