using System.Diagnostics;
using Microsoft.Xna.Framework;
using Yearlight.Desktop.Drawing;
using Yearlight.Desktop.Window;
using Yearlight.Platform;
using Yearlight.Platform.Drawing;
using Yearlight.Platform.Input;

namespace Yearlight.Desktop;

/// <summary>The window around a running game: each frame it turns the game's loop once and draws what the world holds.</summary>
public sealed class DesktopGame : Microsoft.Xna.Framework.Game
{
    private static readonly (int, int) FirstSize = (1280, 720);

    private readonly DesktopWindow _window;
    private readonly ScreenShots _shots;
    private readonly Pace _pace = new();
    private readonly Action<DesktopGame> _start;
    private long _lastFrame = Stopwatch.GetTimestamp();
    private WorldPainter _world = null!;
    private FirstDrawings _firstDrawings = null!;

    /// <param name="start">Joins the parts and loads the first scene, once the device stands.</param>
    public DesktopGame(GameHost host, LaunchOptions options, Action<DesktopGame> start)
    {
        (Host, Options, _start) = (host, options, start);
        (int width, int height) = options.Size ?? FirstSize;
        var device = new GraphicsDeviceManager(this)
        {
            GraphicsProfile = Microsoft.Xna.Framework.Graphics.GraphicsProfile.HiDef,
            PreferredBackBufferWidth = width,
            PreferredBackBufferHeight = height,
            IsFullScreen = options.FullScreen,
            HardwareModeSwitch = false,
            SynchronizeWithVerticalRetrace = true,
        };
        IsMouseVisible = true;
        IsFixedTimeStep = false;                // the game's own loop knows its steps
        InactiveSleepTime = TimeSpan.Zero;      // an unfocused window plays on
        _window = new DesktopWindow(this, device, (width, height))
        {
            Title = "岁灯 YEARLIGHT",
            IsSizeGiven = options.FullScreen || options.Size != null,
        };
        _shots = new ScreenShots(options.Shots, Exit);
        host.Provide<IWindow>(_window);
    }

    public GameHost Host { get; }

    public LaunchOptions Options { get; }

    /// <summary>What is wrong with the command line, once the game has found it out.</summary>
    public string? Mistake { get; private set; }

    /// <summary>Puts brushes on the screen; there from the start of the parts on.</summary>
    public BrushDrawer Drawer { get; private set; } = null!;

    /// <summary>Painted over the world, in this order.</summary>
    public List<IOverlayPainter> Overlays { get; } = [];

    /// <summary>Ends a game that was started with words it does not know.</summary>
    public void Refuse(string mistake)
    {
        Mistake = mistake;
        Exit();
    }

    protected override void LoadContent()
    {
        Drawer = new BrushDrawer(GraphicsDevice, new TextureStore(GraphicsDevice), new ShaderLibrary(GraphicsDevice));
        _world = new WorldPainter(Drawer);
        _firstDrawings = new FirstDrawings(Drawer);
        Host.Provide<IPictureStore>(Drawer.Textures);
        Host.MainThread.Install();
        _start(this);
    }

    private bool IsLoaded => Host.Scenes.Active.Length > 0 && Drawer.Textures.IsIdle;

    protected override void Update(GameTime gameTime)
    {
        long now = Stopwatch.GetTimestamp();
        double seconds = Stopwatch.GetElapsedTime(_lastFrame, now).TotalSeconds;
        _lastFrame = now;
        Host.Loop.Turn(Options.Film?.Advance(seconds, Host.Scenes.Active.Length > 0, IsLoaded) ?? seconds);
        _window.ApplyChanges();
        _window.MindScreen(Host.Find<IDevices>() is { Pads.Count: > 0 });
        Drawer.Textures.Update();
    }

    protected override void Draw(GameTime gameTime)
    {
        if (Options.Film?.Skips == true) return;
        if (!_window.IsMinimised) Paint(GraphicsDevice.PresentationParameters.BackBufferWidth, GraphicsDevice.PresentationParameters.BackBufferHeight);
        _shots.Update(GraphicsDevice, Host.Clock.Time, IsLoaded, Drawer.Textures);
        if (Options.Film?.Take(GraphicsDevice) == true) Exit();
    }

    private void Paint(int width, int height)
    {
        _firstDrawings.Next();
        _world.Scale = _window.RenderScale;
        _world.Paint(Host.World, width, height);
        foreach (IOverlayPainter overlay in Overlays) overlay.Paint(Drawer, width, height);
    }

    protected override void EndDraw()
    {
        Drawer.Locks.EndPicture();
        base.EndDraw();
        if (Options.Film is null) _pace.Wait(_window.TargetFrameRate);
    }

    protected override void UnloadContent() => Drawer.Textures.Dispose();
}
