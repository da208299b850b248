using Yearlight.Platform.Loop;

namespace Yearlight.Platform.Input;

/// <summary>What all device outlets share. A derived one reports the machine's changes in <see cref="Poll"/>.</summary>
public abstract class DeviceSet(Clock clock) : IDevices
{
    private readonly List<Pad> _known = [];
    private readonly List<Pad> _connected = [];

    public event Action? WereRead;

    public Clock Clock { get; } = clock;

    public Keyboard Keyboard { get; } = new(clock);

    public Pointer Pointer { get; } = new(clock);

    public TouchScreen Touch { get; } = new();

    public TextInput Text { get; } = new();

    public IReadOnlyList<Pad> Pads => _connected;

    public int PadChanges { get; private set; }

    public virtual string Clipboard { get; set; } = "";

    public void Read()
    {
        Poll();
        Keyboard.BeginFrame();
        Pointer.BeginFrame();
        Touch.BeginFrame();
        Text.BeginFrame();
        foreach (Pad pad in _known) pad.BeginFrame();
        WereRead?.Invoke();
    }

    /// <summary>Asks the machine for its state.</summary>
    protected virtual void Poll() { }

    /// <summary>A pad is there: one that was known comes back to its old place in the order.</summary>
    protected void Connect(Pad pad)
    {
        if (pad.IsConnected) return;
        if (!_known.Contains(pad)) _known.Add(pad);
        pad.IsConnected = true;
        ListConnected();
    }

    protected void Disconnect(Pad pad)
    {
        if (!pad.IsConnected) return;
        pad.IsConnected = false;
        pad.ReleaseAll();
        ListConnected();
    }

    private void ListConnected()
    {
        _connected.Clear();
        _connected.AddRange(_known.Where(static pad => pad.IsConnected));
        PadChanges++;
    }
}
