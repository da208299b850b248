using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Input;
using Yearlight.Platform.Input;
using Yearlight.Platform.Loop;

namespace Yearlight.Desktop.Devices;

/// <summary>The pads by their slot in the window library. A pad that is plugged in again gets its slot back, and with it its object.</summary>
internal sealed class PadSlots(Clock clock, Action<Pad> connect, Action<Pad> disconnect)
{
    private const int Count = 8;

    private static readonly (string Control, Buttons Button)[] Table =
    [
        ("buttonSouth", Buttons.A), ("buttonEast", Buttons.B), ("buttonWest", Buttons.X), ("buttonNorth", Buttons.Y),
        ("leftShoulder", Buttons.LeftShoulder), ("rightShoulder", Buttons.RightShoulder),
        ("leftStickPress", Buttons.LeftStick), ("rightStickPress", Buttons.RightStick),
        ("start", Buttons.Start), ("select", Buttons.Back), ("systemButton", Buttons.BigButton),
        ("dpad/up", Buttons.DPadUp), ("dpad/down", Buttons.DPadDown), ("dpad/left", Buttons.DPadLeft), ("dpad/right", Buttons.DPadRight),
    ];

    private readonly Slot[] _slots = new Slot[Count];

    public void Poll()
    {
        for (int i = 0; i < Count; i++)
        {
            GamePadState state = GamePad.GetState(i, GamePadDeadZone.Circular);
            ref Slot slot = ref _slots[i];
            if (!state.IsConnected)
            {
                if (slot.Pad != null) disconnect(slot.Pad);
                continue;
            }
            if (slot.Pad is not { IsConnected: true }) PlugIn(ref slot, i);
            Feed(slot.Pad!, state);
            TurnMotors(ref slot, i);
        }
    }

    public void StopMotors()
    {
        for (int i = 0; i < Count; i++)
            if (_slots[i].Pad is { IsConnected: true }) GamePad.SetVibration(i, 0, 0);
    }

    private void PlugIn(ref Slot slot, int index)
    {
        string name = GamePad.GetCapabilities(index).DisplayName ?? $"Gamepad {index + 1}";
        slot.Pad ??= new Pad(clock, name);
        slot.Pad.Name = name;
        slot.Pad.SetMotors(0, 0);
        slot.Motors = default;
        connect(slot.Pad);
    }

    private static void Feed(Pad pad, in GamePadState state)
    {
        foreach ((string control, Buttons button) in Table) pad.Find(control)!.Feed(state.IsButtonDown(button));
        pad.Find("leftTrigger")!.Feed(state.Triggers.Left);
        pad.Find("rightTrigger")!.Feed(state.Triggers.Right);
        pad.FeedStick("leftStick", state.ThumbSticks.Left.X, state.ThumbSticks.Left.Y);
        pad.FeedStick("rightStick", state.ThumbSticks.Right.X, state.ThumbSticks.Right.Y);
    }

    private static void TurnMotors(ref Slot slot, int index)
    {
        var wanted = new Vector2(slot.Pad!.LowMotor, slot.Pad.HighMotor);
        if (wanted == slot.Motors) return;
        GamePad.SetVibration(index, wanted.X, wanted.Y);
        slot.Motors = wanted;
    }

    private struct Slot
    {
        public Pad? Pad;
        public Vector2 Motors;
    }
}
