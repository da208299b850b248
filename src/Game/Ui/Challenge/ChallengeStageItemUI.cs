using Yearlight.App.Kit;
using Yearlight.App.Kit.Pages;
using Yearlight.Data.Challenge;
using Yearlight.Engine.Models;

namespace Yearlight.Ui.Challenge;

/// <summary>The card of one challenge: where, against what, with whom, for how much.</summary>
public sealed class ChallengeStageItemUI : UiNode
{
    private const int MostRewards = 4;

    private static readonly Dictionary<ChallengeStageType, (string Name, string Colour)> Types = new()
    {
        [ChallengeStageType.Normal] = ("挑战通关", "deep"),
        [ChallengeStageType.Boss] = ("挑战BOSS", "blood"),
        [ChallengeStageType.TimeLimitKill] = ("限时击杀", "rust"),
        [ChallengeStageType.TimeLimitSurvive] = ("限时存活", "dusk"),
    };

    private readonly Text remainingCountText;
    private readonly Image[] _lamps = new Image[ChallengeModeConst.DAILY_CHALLENGE_COUNT];

    public ChallengeStageItemUI(ChallengeStageConfig config, int remainingCount, bool isFirstClear)
    {
        this.config = config;
        Size = new(900, 540);
        Add(new Image("card").Filling());
        AddScene();
        AddFighter();
        AddRewards(isFirstClear);
        Add(new Text("今日剩余", "label", "mist")).At(46, 484);
        remainingCountText = Add(new Text("", "heading", "lamp")).At(134, 484);
        for (int i = 0; i < _lamps.Length; i++) _lamps[i] = Add(new Image("lamp-off").At(206 + i * 36, 456, 40, 64));
        Add(new Button("开始挑战", "l", align: 0.5f) { Look = ButtonLook.Focus }.At(490, 456, 290, 64).OnClick(() => OnStartClicked?.Invoke(config)));
        SetRemainingCount(remainingCount);
    }

    /// <summary>The player wants this one.</summary>
    public event Action<ChallengeStageConfig>? OnStartClicked;

    public ChallengeStageConfig config { get; }

    public static string GetStageTypeName(ChallengeStageType type) => Types.TryGetValue(type, out var known) ? known.Name : "未知";

    /// <summary>Each attempt left is a lamp that burns.</summary>
    public void SetRemainingCount(int count)
    {
        remainingCountText.Content = $"X{count}";
        for (int i = 0; i < _lamps.Length; i++) _lamps[i].Show(i < count ? "lamp-on" : "lamp-off");
    }

    private void AddScene()
    {
        if (config.stageImage != null) Add(new Image(config.stageImage, 876, 262) { Fit = Fit.Cover }.At(12, 12));
        Add(new Image("fade").At(12, 114, 876, 160));
        Add(new Image("choice-on") { Colour = Theme.Current.Colour(Types.GetValueOrDefault(config.stageType, Types[default]).Colour) }.At(34, 26, 160, 40));
        Add(new Text(GetStageTypeName(config.stageType), "label", "white", 0.5f)).At(114, 46);
        Add(new Text(config.stageName, "hero", "white") { MaxWidth = 800 }.Rimmed()).At(42, 220);
        Add(new Text(config.stageIntro, "note", "bone") { MaxWidth = 812 }).At(44, 300);
    }

    private void AddFighter()
    {
        if (config.fixedFighterId is not { Length: > 0 } id || !GlobalModel.I.fighterModel.IsExistFighter(id)) return;
        var fighter = GlobalModel.I.fighterModel.GetFighterParam(id);
        Add(new FaceFrame("l") { Face = fighter.face }).At(36, 330);
        Add(new Text("指定人物", "tag", "mist")).At(158, 354);
        Add(new Text(fighter.fighterName, "heading", "white") { MaxWidth = 144 }).At(154, 388);
    }

    private void AddRewards(bool isFirstClear)
    {
        Add(new Text(isFirstClear ? "首通奖励" : "通关奖励", "label", "lamp")).At(310, 338);
        int place = 0;
        foreach (var reward in (isFirstClear ? config.firstClearRewards : config.clearRewards).Take(MostRewards))
            Add(new RewardItemUI(reward.ToReward())).At(306 + place++ * 138, 358);
    }
}
