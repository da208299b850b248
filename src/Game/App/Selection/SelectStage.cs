using Yearlight.App.Kit;
using Yearlight.Platform.Scenes;

namespace Yearlight.App.Selection;

/// <summary>The scene in which fighters and stage are chosen.</summary>
public sealed class SelectStage : Scene
{
    public override void Build(World world) => Canvas.Show(new FighterSelectStage(), UiOrder.Screen);
}
