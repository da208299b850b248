using Yearlight.App.FightHud;
using Yearlight.App.Kit;
using Yearlight.App.Tutorial;
using Yearlight.Battle;
using Yearlight.Battle.Scenes;
using Yearlight.Engine;
using Yearlight.Engine.Run;

namespace Yearlight.App.Stages;

/// <summary>A fight with its display.</summary>
public sealed class FightStage : FightScene
{
    protected override void BuildDisplay(World world, GameCtrl fight)
    {
        FightUICtrl display = new();
        fight.UICtrl = display;
        world.Add(new SceneObject("display", new Canvas(display), new StaticCanvasConfigurator()));
        if (GameRunModel.I.gameMode != GameConst.GameMode.TUTORIAL) return;
        TutorialFightUI pages = new();
        fight.tutorialUI = pages;
        world.Add(new SceneObject("tutorial", new Canvas(pages, UiOrder.TopBar)));
    }
}
