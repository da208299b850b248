using Yearlight.Battle;
using Yearlight.Input.Bindings;
using Yearlight.Platform.Headless;
using Yearlight.Platform.Objects;

namespace Yearlight.Fixtures;

/// <summary>A game with scripted devices and the players' action maps.</summary>
public abstract class InputFixture : IDisposable
{
    protected InputFixture()
    {
        GameCtrl.GLOBAL_CONTROL_ABLE = true;
        Manager = new InputNSManager();
        Game.Host.World.Add(new SceneObject("input", Manager));
    }

    protected HeadlessGame Game { get; } = new();

    protected ScriptedDevices Devices => Game.Devices;

    protected InputNSManager Manager { get; }

    public void Dispose()
    {
        GameCtrl.GLOBAL_CONTROL_ABLE = true;
        Game.Dispose();
    }
}
