using Yearlight.App.Kit;
using Yearlight.Platform.Scenes;

namespace Yearlight.Ui.Online;

/// <summary>The scene in which players find each other.</summary>
public sealed class OLStage : Scene
{
    public override void Build(World world) => Canvas.Show(new OLStageUI(), UiOrder.Screen);
}
