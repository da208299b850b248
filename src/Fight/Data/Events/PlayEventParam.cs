namespace Yearlight.Data.Events;

/// <summary>Changes what the fighter plays. Only the first that is set acts.</summary>
public sealed class PlayEventParam : BaseEventParam
{
    public bool removeSelf { get; set; }
    public bool ignoreOutEffect { get; set; }
    public bool returnIdle { get; set; }
    public bool stop { get; set; }

    /// <summary>Seconds; 0 and less until something plays again.</summary>
    public float stopTime { get; set; }

    /// <summary>Number or name of a frame of the current clip; nothing and "0" jump nowhere.</summary>
    public string playFrame { get; set; } = "";
    public DoActionVO? playAction { get; set; }
    public bool playHurtFly { get; set; }
    public Vector2 hurtFlyVector { get; set; }

    /// <summary>Stops the round's clock, or lets it run again.</summary>
    public CustomChecker stopGameTime { get; set; }
}
