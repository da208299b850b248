using Yearlight.Battle;
using Yearlight.Battle.Scenes;
using Yearlight.Modes.Challenge.Hud;

namespace Yearlight.Ui.Challenge;

/// <summary>A challenge with its display.</summary>
public sealed class ChallengeStage : FightScene
{
    protected override void BuildDisplay(World world, GameCtrl fight)
    {
        ChallengeUICtrl display = new();
        fight.UICtrl = display;
        world.Add(new SceneObject("display", new Canvas(display)));
    }
}
