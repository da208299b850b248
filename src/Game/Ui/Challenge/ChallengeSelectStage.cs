using Yearlight.App.Kit;
using Yearlight.Platform.Scenes;
using Yearlight.Ui.TopBar;

namespace Yearlight.Ui.Challenge;

/// <summary>The scene in which a challenge is chosen.</summary>
public sealed class ChallengeSelectStage : Scene
{
    public override void Build(World world)
    {
        Canvas.Show(new ChallengeMainUI(), UiOrder.Screen);
        Canvas.Show(new GameTopUI(GameTopState.OL_SERVERS, "挑战"), UiOrder.TopBar);
    }
}
