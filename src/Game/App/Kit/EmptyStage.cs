using Yearlight.Battle.Scenes;
using Yearlight.Engine.Run;
using Yearlight.Platform.Scenes;

namespace Yearlight.App.Kit;

/// <summary>A scene with nothing but a dim ground, between two others: behind the cover, or behind the bar of what is loaded.</summary>
public sealed class EmptyStage : Scene
{
    private const double Pause = 0.5;

    private static Action? _onLoad;

    /// <summary>Loads the empty scene and calls back when it has stood for a moment.</summary>
    public static void Show(Action? onLoad = null)
    {
        _onLoad = onLoad;
        GlobalCtrl.I.LoadScene(SceneNames.Empty);
    }

    public override void Build(World world)
    {
        Canvas.Show(new Backdrop("ground") { Alpha = 0.55f }, UiOrder.Screen);
        if (_onLoad != null) GameHost.I.Routines.Delay(world.Add(new SceneObject(SceneNames.Empty)), Pause, CallBack);
    }

    private static void CallBack()
    {
        Action? call = _onLoad;
        _onLoad = null;
        call?.Invoke();
    }
}
