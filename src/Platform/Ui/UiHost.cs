using System.Numerics;
using Yearlight.Platform.Drawing.Painting;
using Yearlight.Platform.Input;

namespace Yearlight.Platform.Ui;

/// <summary>The interface of a running game: its canvases in drawing order, the pointer on them, and who takes typed text.</summary>
public sealed class UiHost
{
    private readonly List<Canvas> _canvases = [];
    private readonly PointerRouter _pointer;
    private TextField? _typing, _awaited;
    private UiPainter? _painter;
    private Brush? _brush;

    private UiHost(GameHost host)
    {
        _pointer = new PointerRouter(this);
        host.Loop.StepsDone += () => ReadDevices(host.Find<IDevices>());
        host.Loop.FrameEnds += Settle;
    }

    /// <summary>The interface of the game that runs in this process.</summary>
    public static UiHost I
    {
        get
        {
            if (GameHost.I.Find<UiHost>() is { } known) return known;
            UiHost made = new(GameHost.I);
            GameHost.I.Provide(made);
            return made;
        }
    }

    /// <summary>From back to front.</summary>
    public IReadOnlyList<Canvas> Canvases => _canvases;

    /// <summary>Inner size of the window in pixels.</summary>
    public Vector2 WindowSize { get; private set; } = Canvas.Standard;

    /// <summary>Pixels for a canvas unit: as large as the whole standard canvas still fits.</summary>
    public float Density => MathF.Min(WindowSize.X / Canvas.Standard.X, WindowSize.Y / Canvas.Standard.Y);

    /// <summary>The window in canvas units.</summary>
    public Vector2 CanvasSize => WindowSize / Density;

    /// <summary>How much larger the standard layout has to be to cover the window.</summary>
    public float Cover => MathF.Max(CanvasSize.X / Canvas.Standard.X, CanvasSize.Y / Canvas.Standard.Y);

    /// <summary>The text field that takes what is typed. Letters are no menu keys meanwhile.</summary>
    public TextField? Typing
    {
        get => _typing is { IsActive: true } ? _typing : null;
        set => (_typing, _awaited) = (value, null);
    }

    /// <summary>
    /// The text field that takes what is typed once no key is held any more: the one that led there is no letter.
    /// </summary>
    public TextField? Awaited
    {
        get => _awaited is { IsActive: true } ? _awaited : null;
        set => _awaited = value;
    }

    /// <summary>Takes the keyboard from the text field that has it or waits for it. Answers that field.</summary>
    public TextField? EndTyping()
    {
        TextField? field = Awaited ?? Typing;
        Typing = null;
        return field;
    }

    /// <summary>The window has another size, and everything has its new place at once.</summary>
    public void Resize(int width, int height)
    {
        WindowSize = Vector2.Max(new(width, height), Vector2.One);
        foreach (Canvas canvas in _canvases) canvas.Root.Size = CanvasSize;
        LayOut();
    }

    /// <summary>Lays the whole interface down in canvas units, counted from the middle of the window.</summary>
    public void Paint(Brush brush)
    {
        UiPainter painter = _painter is { } known && _brush == brush ? known : _painter = new UiPainter(_brush = brush);
        painter.Density = Density;
        painter.MiddlePixel = WindowSize / 2;
        foreach (Canvas canvas in _canvases) canvas.Root.Draw(painter);
    }

    /// <summary>The reverse of <see cref="ToCanvas"/>.</summary>
    public Vector2 ToWindow(Vector2 place) => place * new Vector2(1, -1) * Density + WindowSize / 2;

    /// <summary>A place in the window, in pixels from its upper left corner, as canvas units from the middle.</summary>
    public Vector2 ToCanvas(Vector2 pixel) => (pixel - WindowSize / 2) / Density * new Vector2(1, -1);

    internal void Add(Canvas canvas)
    {
        canvas.Root.Size = CanvasSize;
        int at = _canvases.Count;
        while (at > 0 && _canvases[at - 1].Order > canvas.Order) at--;
        _canvases.Insert(at, canvas);
    }

    internal void Remove(Canvas canvas) => _canvases.Remove(canvas);

    private void ReadDevices(IDevices? devices)
    {
        if (devices == null) return;
        try
        {
            _pointer.Route(devices.Pointer);
        }
        catch (Exception failure)               // of what was clicked: the game goes on, as after a key
        {
            Log.Error($"A click failed: {failure}");
        }
        devices.Text.IsWanted = Typing != null;
        if (Typing is { } field) devices.Text.Caret = ToWindow(field.CaretPlace);
    }

    private void Settle()
    {
        TellWhoTypes();
        LayOut();
    }

    private void LayOut()
    {
        for (int i = 0; i < _canvases.Count; i++) _canvases[i].Root.Settle();
    }

    /// <summary>The system composes text only for a text field, and shows what it composes there.</summary>
    private void TellWhoTypes()
    {
        if (GameHost.I.Find<IDevices>()?.Text is not { } text) return;
        text.IsWanted = Typing != null;
        if (Typing is { } field) text.Caret = WindowSize / 2 + Vector2.Transform(field.Corner, field.OnCanvas) * new Vector2(1, -1) * Density;
    }
}
