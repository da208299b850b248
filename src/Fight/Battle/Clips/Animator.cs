namespace Yearlight.Battle.Clips;

/// <summary>
/// The clips of one object, in their own order. It plays nothing by itself: a clip player owns the time,
/// except for objects that only loop their first clip for the eye.
/// </summary>
public sealed class Animator(IReadOnlyList<Clip> clips) : Component
{
    public IReadOnlyList<Clip> Clips { get; } = clips;

    /// <summary>Loops the first clip in display time, times <see cref="Speed"/>. A clip player switches it off.</summary>
    public bool PlaysItself { get; set; }

    /// <summary>Factor of its own playback.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Seconds into the first clip.</summary>
    public float Time { get; set; }

    protected override void DisplayFrame()
    {
        if (!PlaysItself || Clips.Count == 0) return;
        Clip clip = Clips[0];
        Time += Yearlight.Platform.GameHost.I.Clock.DisplayDelta * Speed;
        if (clip.Length > 0) Time %= clip.Length;
        clip.Sample(Owner, Time);
    }
}
