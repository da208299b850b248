using Yearlight.Battle.Audio;
using Yearlight.Battle.View;
using Yearlight.Battle.View.Cameras;
using Yearlight.Battle.View.Lights;
using Yearlight.Battle.View.Volumes;
using Yearlight.Engine.Assets;
using Yearlight.Platform.Scenes;

namespace Yearlight.Battle.Scenes;

/// <summary>The objects of a fight that is watched: the fight itself, its camera, lights, sounds and what lies over the picture.</summary>
public class FightScene : Scene
{
    public override void Build(World world)
    {
        FightLayers.Name(world.Layers);
        Camera camera = new() { OrthographicSize = FollowCamera.StartSize, Background = Colour.Black };
        world.Add(new SceneObject("camera", camera));

        BaseLight light = new();
        CameraCtrl cameraCtrl = new(camera);
        GameAudioCtrl audio = new();
        GameLightCtrl lights = new(light);
        VolumeEffectManager volumes = new(ResourceManager.getGameDataFromAB<VolumeEffectModel>("VolumeEffectModel") ?? VolumeEffectModel.Usual(), cameraCtrl);
        world.Add(new SceneObject("view", light, cameraCtrl, audio, lights, volumes));

        SceneObject effects = world.Add(new SceneObject("effects")), bullets = world.Add(new SceneObject("bullets"));
        GameCtrl fight = new(new FightView(cameraCtrl, audio, lights, volumes))
        {
            Containers = new FightContainers { Effects = effects, Bullets = bullets },
        };
        BuildDisplay(world, fight);
        world.Add(new SceneObject("fight", fight));
    }

    /// <summary>What is drawn over the fight: gauges, words, results. It is there before the fight begins.</summary>
    protected virtual void BuildDisplay(World world, GameCtrl fight) { }
}
