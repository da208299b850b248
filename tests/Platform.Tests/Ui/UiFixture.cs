using System.Numerics;
using Yearlight.Platform.Drawing.Painting;
using Yearlight.Platform.Headless;
using Yearlight.Platform.Input;

namespace Yearlight.Platform.Ui;

/// <summary>A screen of 1280 x 720 pixels, and a hand on the mouse.</summary>
public sealed class UiFixture
{
    private readonly ScriptedDevices _devices;

    public UiFixture()
    {
        Host = new GameHost();
        _devices = new ScriptedDevices(Host.Clock);
        Host.UseDevices(_devices);
        Canvas.Show(Screen);
    }

    public GameHost Host { get; }

    public UiNode Screen { get; } = new();

    public IDevices Devices => _devices;

    public void Frame(double seconds = 1 / 60.0) => Host.Loop.Turn(seconds);

    /// <summary>Places are those of layouts: from the upper left corner.</summary>
    public void MoveTo(float x, float y)
    {
        _devices.Pointer.MoveTo(new Vector2(x, y));
        Frame();
    }

    public void Press(bool down = true)
    {
        _devices.Pointer.Left.Feed(down);
        Frame();
    }

    public void ClickAt(float x, float y)
    {
        MoveTo(x, y);
        Press();
        Press(false);
    }

    public void Type(string text, params Key[] keys)
    {
        _devices.Text.Enter(text);
        foreach (Key key in keys) _devices.Text.Press(key);
        Frame();
    }

    public Brush Paint()
    {
        Brush brush = new();
        UiHost.I.Paint(brush);
        return brush;
    }
}
