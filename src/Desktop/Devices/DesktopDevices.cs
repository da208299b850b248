using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework;
using Yearlight.Platform.Input;
using Yearlight.Platform.Loop;
using Mouse = Microsoft.Xna.Framework.Input.Mouse;

namespace Yearlight.Desktop.Devices;

/// <summary>
/// Keyboard, mouse, fingers and pads of the machine behind the game's window.
/// Keys, clicks and touches come as events, so that none is too short to be seen.
/// </summary>
public sealed unsafe class DesktopDevices : DeviceSet, IDisposable
{
    private readonly GameWindow _window;
    private readonly PadSlots _pads;
    private readonly GCHandle _self;
    private int _wheel;
    private bool _composes = true;

    public DesktopDevices(Clock clock, GameWindow window) : base(clock)
    {
        _window = window;
        _pads = new PadSlots(clock, Connect, Disconnect);
        _wheel = Mouse.GetState(window).ScrollWheelValue;
        Touch.IsPresent = Sdl.CountTouchDevices() > 0;
        window.KeyDown += OnKeyDown;
        window.KeyUp += OnKeyUp;
        window.TextInput += OnText;
        _self = GCHandle.Alloc(this);
        Sdl.AddEventWatch(&OnEvent, GCHandle.ToIntPtr(_self));
    }

    public override string Clipboard
    {
        get => Sdl.ClipboardText();
        set => Sdl.SetClipboardText(value);
    }

    public void Dispose()
    {
        if (!_self.IsAllocated) return;
        Sdl.RemoveEventWatch(&OnEvent, GCHandle.ToIntPtr(_self));
        _self.Free();
        _window.KeyDown -= OnKeyDown;
        _window.KeyUp -= OnKeyUp;
        _window.TextInput -= OnText;
        _pads.StopMotors();
    }

    protected override void Poll()
    {
        int wheel = Mouse.GetState(_window).ScrollWheelValue;
        Pointer.TurnWheel((wheel - _wheel) / 120f);
        _wheel = wheel;
        _pads.Poll();
        ComposeTextWhenWanted();
    }

    private void ComposeTextWhenWanted()
    {
        if (Text.IsWanted) Sdl.SetTextInputPlace(new Sdl.Rectangle((int)Text.Caret.X, (int)Text.Caret.Y, 1, 24));
        if (Text.IsWanted == _composes) return;
        _composes = Text.IsWanted;
        if (_composes) Sdl.StartTextInput();
        else Sdl.StopTextInput();
    }

    private void OnKeyDown(object? sender, InputKeyEventArgs pressed)
    {
        if (KeyTable.Find(pressed.Key) is not { } key) return;
        Keyboard[key].Feed(true);
        Text.Press(key);
    }

    private void OnKeyUp(object? sender, InputKeyEventArgs released)
    {
        if (KeyTable.Find(released.Key) is { } key) Keyboard[key].Feed(false);
    }

    private void OnText(object? sender, TextInputEventArgs typed)
    {
        if (!char.IsControl(typed.Character)) Text.Enter(typed.Character);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int OnEvent(nint self, Sdl.Event* happened)
    {
        if (GCHandle.FromIntPtr(self).Target is DesktopDevices devices) devices.Take(in *happened);
        return 0;
    }

    private void Take(in Sdl.Event happened)
    {
        switch (happened.Type)
        {
            case Sdl.EventType.Window when happened.WindowEvent == Sdl.FocusLost:
                LetGo();
                break;
            case Sdl.EventType.MouseMotion:
                Pointer.MoveTo(new(happened.MouseX, happened.MouseY));
                break;
            case Sdl.EventType.MouseDown or Sdl.EventType.MouseUp:
                Pointer.MoveTo(new(happened.MouseX, happened.MouseY));
                MouseButton(happened.MouseButton)?.Feed(happened.Type == Sdl.EventType.MouseDown);
                break;
            case Sdl.EventType.FingerDown:
                Touch.Press((int)happened.Finger, FingerPlace(happened));
                break;
            case Sdl.EventType.FingerMotion:
                Touch.Move((int)happened.Finger, FingerPlace(happened), happened.Pressure);
                break;
            case Sdl.EventType.FingerUp:
                Touch.Lift((int)happened.Finger);
                break;
        }
    }

    /// <summary>What is released outside the window would stay held here.</summary>
    private void LetGo()
    {
        Keyboard.ReleaseAll();
        Pointer.ReleaseAll();
    }

    private Control? MouseButton(byte number) => number switch
    {
        1 => Pointer.Left,
        2 => Pointer.Middle,
        3 => Pointer.Right,
        _ => null,
    };

    private System.Numerics.Vector2 FingerPlace(in Sdl.Event happened) =>
        new(happened.FingerX * _window.ClientBounds.Width, happened.FingerY * _window.ClientBounds.Height);
}
