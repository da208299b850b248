using Yearlight.Data.Challenge;

namespace Yearlight.Modes.Challenge;

/// <summary>Where it goes to, while it is being loaded.</summary>
public sealed class ChallengeLoadingUI : UiNode
{
    public ChallengeLoadingUI(ChallengeStageConfig stage)
    {
        Size = Canvas.Standard;
        Add(new Backdrop("ground"));
        if (stage.stageImage != null) Add(new Image(stage.stageImage, 748, 360) { Lean = 360 * Theme.Current.Lean, Fit = Fit.Cover }.At(266, 120));
        Add(new Image("stage-idle").At(266, 120));
        Add(new Text(stage.stageName, "hero", "white", 0.5f).Rimmed()).At(640, 478);
        Add(new Text(stage.stageIntro, "body", "bone", 0.5f).Rimmed()).At(640, 540);
    }
}
