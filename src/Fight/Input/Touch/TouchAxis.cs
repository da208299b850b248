namespace Yearlight.Input.Touch;

/// <summary>One axis of an on-screen control.</summary>
/// <param name="name">The device axis that stands in for a finger.</param>
/// <param name="back">The down state towards the smaller side; its press state is four further.</param>
/// <param name="forth">The down state towards the larger side.</param>
public sealed class TouchAxis(string name, AxisState back, AxisState forth)
{
    private const int FromDownToPress = AxisState.PressUp - AxisState.DownUp;

    public string Name => name;

    /// <summary>-1, 0 or 1.</summary>
    public float Value { get; private set; }

    public AxisState State { get; private set; }

    /// <summary>Takes the zone in which the finger lies now.</summary>
    internal void Update(float zone)
    {
        bool begins = Value == 0 && zone != 0;
        bool goesOn = State != AxisState.None && zone != 0;
        Value = zone;
        AxisState down = zone < 0 ? back : forth;
        State = begins ? down : goesOn ? down + FromDownToPress : AxisState.None;
    }

    internal void Reset()
    {
        Value = 0;
        State = AxisState.None;
    }
}
