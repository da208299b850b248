using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.Fixtures;
using Yearlight.Input.Bindings;
using Yearlight.Platform.Headless;
using Yearlight.Platform.Input;
using Yearlight.Platform.Objects;

namespace Yearlight.App;

/// <summary>The interface that outlives all scenes, with a keyboard in front of it.</summary>
public sealed class KitFixture : IDisposable
{
    /// <summary>Longer than a dialog takes to close and the next one to open.</summary>
    private const double Moment = 0.3;

    private readonly HeadlessGame _game = new();

    public KitFixture()
    {
        _game.Host.World.Add(new SceneObject("Input", new InputNSManager()));
        _game.Host.World.Add(new SceneObject("GlobalUI", new GlobalUI()));
        Wait();
    }

    public DialogManager Dialogs => DialogManager.I!;

    public HeadlessGame Game => _game;

    public void Wait(double seconds = Moment) => Frames((int)(seconds * 60) + 1);

    public void Press(Key key)
    {
        _game.Devices.Press(key);
        Frames(1);
        _game.Devices.Release(key);
        Frames(1);
    }

    /// <summary>A press as a window reports it: with the letter that it writes, or as an editing key.</summary>
    public void Type(Key key)
    {
        if (key.ToString() is [char letter]) _game.Devices.Text.Enter(char.ToLowerInvariant(letter));
        else _game.Devices.Text.Press(key);
        Press(key);
    }

    /// <param name="x">From the window's left edge.</param>
    /// <param name="y">From its upper edge.</param>
    public void Click(float x, float y)
    {
        _game.Devices.Pointer.MoveTo(new(x, y));
        Frames(1);
        _game.Devices.Pointer.Left.Feed(true);
        Frames(1);
        _game.Devices.Pointer.Left.Feed(false);
        Frames(1);
    }

    public void Dispose() => _game.Dispose();

    private void Frames(int count)
    {
        OwnThread.Take(_game.Host);
        _game.RunFrames(count);
    }
}
