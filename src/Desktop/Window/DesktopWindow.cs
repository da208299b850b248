using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Yearlight.Desktop.Devices;
using Yearlight.Platform.Drawing;

namespace Yearlight.Desktop.Window;

/// <summary>The window as the game sees it. Changes take effect at the end of the frame in which they are made.</summary>
internal sealed class DesktopWindow : IWindow
{
    private readonly DesktopGame _game;
    private readonly GraphicsDeviceManager _device;
    private (int Width, int Height) _size;
    private bool _hasChanged, _coversScreen;
    private bool _isScreenOn = true;            // as the window library begins

    public DesktopWindow(DesktopGame game, GraphicsDeviceManager device, (int Width, int Height) size)
    {
        (_game, _device, _size) = (game, device, size);
        game.Window.AllowUserResizing = true;
        game.Window.ClientSizeChanged += (_, _) => NoteSize();
        game.Activated += (_, _) => FocusChanged?.Invoke(true);
        game.Deactivated += (_, _) => FocusChanged?.Invoke(false);
        game.Exiting += (_, _) => Closing?.Invoke();
    }

    public event Action? Closing;

    public event Action<bool>? FocusChanged;

    public string Title
    {
        get => _game.Window.Title;
        set => _game.Window.Title = value;
    }

    public (int Width, int Height) Size
    {
        get => _size;
        set
        {
            if (_size == value || value.Width < 1 || value.Height < 1) return;
            _size = value;
            _hasChanged = true;
        }
    }

    public bool IsFullScreen
    {
        get => _device.IsFullScreen;
        set
        {
            _hasChanged |= _device.IsFullScreen != value;
            _device.IsFullScreen = value;
        }
    }

    public bool IsSizeGiven { get; init; }

    /// <summary>Nothing of it can be seen.</summary>
    public bool IsMinimised => Sdl.IsMinimised(_game.Window.Handle);

    public IEnumerable<int> RefreshRates => Sdl.RefreshRates(_game.Window.Handle);

    public (int Width, int Height) ScreenResolution
    {
        get
        {
            DisplayMode mode = GraphicsAdapter.DefaultAdapter.CurrentDisplayMode;
            return (mode.Width, mode.Height);
        }
    }

    public bool VerticalSync
    {
        get => _device.SynchronizeWithVerticalRetrace;
        set
        {
            _hasChanged |= _device.SynchronizeWithVerticalRetrace != value;
            _device.SynchronizeWithVerticalRetrace = value;
        }
    }

    public int TargetFrameRate { get; set; } = 60;

    public float RenderScale { get; set; } = 1;

    public bool KeepsScreenOn { get; set; }

    public void Close() => _game.Exit();

    /// <summary>Brings the device in line with what was asked for.</summary>
    public void ApplyChanges()
    {
        if (!_hasChanged) return;
        _hasChanged = false;
        (int Width, int Height) screen = ScreenResolution, size = _size;
        if (IsFullScreen)
        {
            // Laid over the whole screen first: where no window manager runs, nobody else would do it.
            _device.IsFullScreen = false;
            Show(screen, Point.Zero);
            _device.IsFullScreen = true;
            Show(screen, null);
            _size = size;
        }
        else Show(size, _coversScreen ? new Point((screen.Width - size.Width) / 2, (screen.Height - size.Height) / 2) : null);
        _coversScreen = IsFullScreen;
    }

    /// <summary>Leaves the screen to the machine's own settings, unless the game needs it.</summary>
    /// <param name="hasPad">A machine takes playing with a pad for idleness.</param>
    public void MindScreen(bool hasPad)
    {
        bool isOn = KeepsScreenOn || hasPad;
        if (isOn == _isScreenOn) return;
        _isScreenOn = isOn;
        if (isOn) Sdl.DisableScreenSaver();
        else Sdl.EnableScreenSaver();
    }

    private void Show((int Width, int Height) size, Point? position)
    {
        (_device.PreferredBackBufferWidth, _device.PreferredBackBufferHeight) = size;
        _device.ApplyChanges();
        if (position is { } place) _game.Window.Position = place;
    }

    private void NoteSize()
    {
        Rectangle inner = _game.Window.ClientBounds;
        if (!IsFullScreen && inner is { Width: > 0, Height: > 0 }) _size = (inner.Width, inner.Height);
    }
}
