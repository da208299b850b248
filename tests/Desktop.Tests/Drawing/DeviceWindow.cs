using Yearlight.Platform;
using Yearlight.Platform.Objects;

namespace Yearlight.Desktop.Drawing;

/// <summary>One window for all tests that need a drawing device: a process can open only one.</summary>
public sealed class DeviceWindow : IDisposable, IOverlayPainter
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(60);

    private readonly ManualResetEventSlim _isOpen = new();
    private Thread? _thread;
    private DesktopGame _game = null!;
    private volatile Action<int, int>? _job;

    /// <summary>Shows a scene and asks in each frame, after it was drawn, until there is an answer.</summary>
    public T Show<T>(SceneObject[] scene, Func<BrushDrawer, Func<int, int, uint>, T?> look) where T : class
    {
        Open();
        var answer = new TaskCompletionSource<T>();
        bool isShown = false;
        _job = (width, height) =>
        {
            if (!isShown) Replace(scene);
            else if (look(_game.Drawer, PixelsOf(width, height)) is { } found)
            {
                _job = null;
                answer.SetResult(found);
            }
            isShown = true;
        };
        return answer.Task.Wait(Patience) ? answer.Task.Result : throw new TimeoutException("The window shows nothing.");
    }

    public void Paint(BrushDrawer drawer, int width, int height) => _job?.Invoke(width, height);

    public void Dispose()
    {
        if (_thread == null) return;
        _job = (_, _) => _game.Exit();
        _thread.Join(Patience);
    }

    private void Open()
    {
        if (_thread != null) return;
        _thread = new Thread(Run) { IsBackground = true };
        _thread.Start();
        Assert.True(_isOpen.Wait(Patience), "No window opens.");
    }

    private void Run()
    {
        using var host = new GameHost();
        using var game = new DesktopGame(host, LaunchOptions.Parse(["--window", "400x200"]), game =>
        {
            _game = game;
            game.Overlays.Add(this);
            _isOpen.Set();
        });
        game.Run();
    }

    private void Replace(SceneObject[] scene)
    {
        _game.Host.World.Clear();
        foreach (SceneObject part in scene) _game.Host.World.Add(part);
    }

    /// <summary>Colours by their place from the middle of the window, red in the lowest byte.</summary>
    private Func<int, int, uint> PixelsOf(int width, int height)
    {
        uint[] pixels = new uint[width * height];
        _game.GraphicsDevice.GetBackBufferData(pixels);
        return (x, y) => pixels[(height / 2 + y) * width + width / 2 + x];
    }
}
