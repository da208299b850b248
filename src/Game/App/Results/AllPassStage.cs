using Yearlight.App.Kit;
using Yearlight.Battle;
using Yearlight.Battle.Stage;
using Yearlight.Engine.Assets;
using Yearlight.Engine.Models;
using Yearlight.Engine.Sound;
using Yearlight.Platform.Scenes;

namespace Yearlight.App.Results;

/// <summary>After the last mission of an arcade run: the lamp is lit, then the run is settled.</summary>
public sealed class AllPassStage : Scene
{
    private const string Beacon = "beacon";

    private Canvas? _screen;

    public override void Build(World world)
    {
        GlobalUI.I?.transUI.HideAll();
        GlobalAudioCtrl.I?.StopBGM();
        ShowAnimate(world);
    }

    /// <summary>The tower on which the winners light the strait, seen from the water upwards.</summary>
    private void ShowAnimate(World world)
    {
        FightLayers.Name(world.Layers);
        Camera camera = new() { OrthographicSize = 4.6f, Background = Colour.Black };
        SceneObject eye = world.Add(new SceneObject("camera", camera));
        Task? scenery = null;
        if (GlobalModel.I.mapModel.IsExistMap(Beacon) && Bundles.Find(Beacon) is { } stage)
            scenery = GameHost.I.Find<IPictureStore>()?.Load(StageTemplate.Of(stage).Instantiate(world, Vector3.Zero));
        _screen = Canvas.Show(new AllPassAnimUI(eye.Transform, ShowEnd, scenery), UiOrder.Screen);
    }

    private void ShowEnd()
    {
        _screen?.Owner.Destroy();
        _screen = Canvas.Show(new AllPassEndUI(), UiOrder.Screen);
    }
}
