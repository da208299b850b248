using Microsoft.Xna.Framework.Graphics;
using Yearlight.App.Kit;
using Yearlight.Desktop.Window;
using Yearlight.Platform;
using Yearlight.Platform.Drawing;
using Yearlight.Platform.Headless;
using Yearlight.Platform.Input;
using Yearlight.Platform.Loop;
using Yearlight.Platform.Ui;

namespace Yearlight.ScreenWalk;

/// <summary>Somebody who goes through the game with keys and mouse, and takes pictures of where he is.</summary>
internal sealed class Visitor(Album album) : IFilm
{
    private const double FrameSeconds = 1 / 60.0;

    /// <summary>Real time after which something that should have come will not come.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(90);

    private ScriptedDevices _devices = null!;
    private TaskCompletionSource _frame = new();
    private string? _wanted;
    private string _name = "";
    private bool _isLoaded, _stands, _isBack;

    public IDevices Devices(Clock clock) => _devices ??= new ScriptedDevices(clock);

    public bool Skips => !_stands && _wanted == null;

    public double Advance(double real, bool hasScene, bool isLoaded)
    {
        _isLoaded = isLoaded;
        TaskCompletionSource done = _frame;
        _frame = new TaskCompletionSource();
        done.SetResult();
        return !hasScene ? real : _stands ? 0 : FrameSeconds;
    }

    public bool Take(GraphicsDevice device)
    {
        if (_wanted is { } picture)
        {
            album.Add(_name, picture, device);
            _wanted = null;
        }
        return _isBack;
    }

    /// <summary>The walk is over.</summary>
    public void GoHome() => (_isBack, _stands) = (true, true);

    public Task Frame() => _frame.Task;

    /// <summary>Seconds of the game.</summary>
    public async Task Wait(double seconds)
    {
        for (double end = GameHost.I.Clock.Time + seconds; GameHost.I.Clock.Time < end;) await Frame();
    }

    public async Task Until(Func<bool> isSo, string what)
    {
        for (DateTime end = DateTime.Now + Patience; !isSo(); await Frame())
            if (DateTime.Now > end) throw new TimeoutException($"Waited for {what}, in vain.");
    }

    /// <summary>Until a scene is on, uncovered and at rest.</summary>
    public async Task Arrive(string scene)
    {
        await Until(() => GameHost.I.Scenes.Active == scene, scene);
        await Wait(0.1);
        await Until(static () => GlobalUI.I!.transUI.Children.All(static cover => !cover.ActiveSelf), $"{scene} without a cover");
        await Wait(0.6);
    }

    /// <summary>Presses keys one after the other, as a hand does.</summary>
    public async Task Press(params Key[] keys)
    {
        foreach (Key key in keys)
        {
            _devices.Press(key);
            await Wait(0.05);
            _devices.Release(key);
            await Wait(0.3);
        }
    }

    /// <summary>Keeps a key down for a while.</summary>
    public async Task Hold(Key key, double seconds)
    {
        _devices.Press(key);
        await Wait(seconds);
        _devices.Release(key);
        await Wait(0.1);
    }

    /// <summary>Takes a pad into his hands, and moves its cross.</summary>
    public async Task TakePad()
    {
        Control down = _devices.PlugIn().Find("dpad/down")!;
        await Wait(0.2);
        down.Feed(true);
        await Wait(0.05);
        down.Feed(false);
        await Wait(0.5);
    }

    /// <summary>Clicks what is written on a button.</summary>
    public async Task Click(string label)
    {
        Text text = UiHost.I.Canvases.Reverse().SelectMany(static canvas => canvas.Root.FindAll<Text>()).FirstOrDefault(text => text.IsActive && text.Content == label)
            ?? throw new InvalidOperationException($"Nothing here says \"{label}\".");
        await Click(text);
    }

    public async Task Click(UiNode node)
    {
        _devices.Pointer.MoveTo(UiHost.I.ToWindow(node.OnCanvas.Translation));
        await Wait(0.2);
        _devices.Pointer.Left.Feed(true);
        await Wait(0.05);
        _devices.Pointer.Left.Feed(false);
        await Wait(0.5);
    }

    /// <summary>The game holds its breath while its window takes all shapes.</summary>
    public async Task Look(string name)
    {
        _name = name;
        _stands = true;
        foreach (Shape shape in Shape.All)
        {
            await Show(shape);
            _wanted = shape.Name;
            await Frame();
        }
        await Show(Shape.Usual);
        _stands = false;
    }

    /// <summary>Looks at every single frame of what happens next: nothing wrong may flash up between two screens.</summary>
    public async Task Follow(string name, int frames)
    {
        _name = name;
        for (int i = 1; i <= frames; i++)
        {
            _wanted = $"{i:00}";
            await Frame();
        }
    }

    /// <summary>What a picture shows is asked for when it is first drawn, so the second one counts.</summary>
    private async Task Show(Shape shape)
    {
        IWindow window = GameHost.I.Get<IWindow>();
        (window.IsFullScreen, window.Size) = (false, (shape.Width, shape.Height));
        for (int i = 0; i < 3; i++) await Frame();
        await Until(() => _isLoaded, "the pictures");
    }
}
