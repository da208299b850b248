namespace Yearlight.Fighters.Clips;

/// <summary>A moment of a clip. Hits are named after the one in which they were armed.</summary>
public readonly record struct FrameId(string? Clip, Fix64 Time)
{
    /// <summary>The weaker hit that a broken guard suffers has a name of its own.</summary>
    public bool IsBreak { get; init; }

    public override string ToString() => $"{Clip}_{Time}{(IsBreak ? "_Break" : "")}";
}
