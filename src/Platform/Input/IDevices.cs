using Yearlight.Platform.Loop;

namespace Yearlight.Platform.Input;

/// <summary>
/// The machine's input devices as they stand in this display frame. The desktop fills them, a test scripts them.
/// </summary>
public interface IDevices
{
    /// <summary>All is settled for the new frame: listeners see its state.</summary>
    event Action? WereRead;

    Clock Clock { get; }

    Keyboard Keyboard { get; }

    Pointer Pointer { get; }

    TouchScreen Touch { get; }

    TextInput Text { get; }

    /// <summary>The pads that are plugged in, in a lasting order.</summary>
    IReadOnlyList<Pad> Pads { get; }

    /// <summary>Counts each coming and going of a pad.</summary>
    int PadChanges { get; }

    string Clipboard { get; set; }

    /// <summary>Takes the machine's state over. The loop calls it once, at the beginning of each display frame.</summary>
    void Read();
}
