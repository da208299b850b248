using Yearlight.Battle;
using Yearlight.Battle.Scenes;
using Yearlight.Modes.Challenge;
using Yearlight.Modes.Challenge.Hud;

namespace Yearlight.Ui.Challenge;

/// <summary>A challenge with its display.</summary>
public sealed class ChallengeStage : FightScene
{
    public const string Name = ChallengeService.FightScene;

    protected override void BuildDisplay(World world, GameCtrl fight)
    {
        ChallengeUICtrl display = new();
        fight.UICtrl = display;
        world.Add(new SceneObject("display", new Canvas(display)));
    }
}
