using Yearlight.App.Kit;
using Yearlight.Platform.Scenes;

namespace Yearlight.App.FrontEnd;

/// <summary>The scene of logo, title and main menu.</summary>
public sealed class FrontEndScene : Scene
{
    public override void Build(World world) => Canvas.Show(new UISceneCtrler(), UiOrder.Screen);
}
