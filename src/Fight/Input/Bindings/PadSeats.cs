using Yearlight.Platform.Input;

namespace Yearlight.Input.Bindings;

/// <summary>
/// Gives each player a pad of his own, so that one pad never moves both cursors of a menu.
/// A pulled pad keeps its player; another free one takes over until it is back.
/// </summary>
internal sealed class PadSeats
{
    private static readonly string[] Maps = [ActionMaps.OfPad(1), ActionMaps.OfPad(2)];

    private int _seenChanges = -1;

    public void Assign(InputActionSet actions)
    {
        if (_seenChanges == actions.Devices.PadChanges) return;
        _seenChanges = actions.Devices.PadChanges;
        AssignAnew(actions);
    }

    private static void AssignAnew(InputActionSet actions)
    {
        foreach (string name in Maps)
        {
            InputActionMap map = actions.Find(name)!;
            if (PadOf(map) is { IsConnected: true }) continue;
            Pad? free = actions.Devices.Pads.FirstOrDefault(pad => !Maps.Any(other => PadOf(actions.Find(other)!) == pad));
            if (free != null) map.Devices = [free];
            else map.Devices ??= [];
        }
    }

    private static Pad? PadOf(InputActionMap map) => map.Devices is [Pad pad] ? pad : null;
}
