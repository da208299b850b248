namespace Yearlight.Platform.Drawing;

/// <summary>A picture that moves by itself: a film or a particle system. Its speed makes it slow down or stand still with the fight.</summary>
public abstract class TimedRenderer : SceneRenderer
{
    /// <summary>How fast its time runs; 0 stands still.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Begins again at its end. Switched off, it plays to its end and is gone.</summary>
    public bool Loops { get; set; }

    /// <summary>Seconds since it was started, in its own time.</summary>
    public float Time { get; set; }

    public bool IsPlaying { get; private set; } = true;

    /// <summary>Seconds of one turn.</summary>
    public abstract float Duration { get; }

    /// <summary>Whether there is, or will be, anything to see.</summary>
    public virtual bool IsAlive => IsPlaying && (Loops || Time < Duration);

    /// <summary>From the beginning.</summary>
    public virtual void Play()
    {
        Time = 0;
        IsPlaying = true;
    }

    /// <summary>Nothing new comes; what is still in the air runs out.</summary>
    public virtual void Stop() => IsPlaying = false;

    /// <summary>Moves its own time on; display frames do it by themselves.</summary>
    public virtual void Advance(float seconds)
    {
        if (IsPlaying) Time += seconds;
    }

    protected internal override void DisplayFrame() => Advance(GameHost.I.Clock.DisplayDelta * Speed);

    protected internal override void ReturnedToPool()
    {
        Speed = 1;
        Play();
    }
}
