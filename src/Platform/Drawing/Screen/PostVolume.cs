using Yearlight.Platform.Objects;

namespace Yearlight.Platform.Drawing.Screen;

/// <summary>Lays screen effects over the picture while it is switched on and has a weight.</summary>
public sealed class PostVolume : Component
{
    public PostProfile? Profile { get; set; }

    /// <summary>0 nothing, 1 everything; values outside count as the nearer of both.</summary>
    public float Weight { get; set; } = 1;

    /// <summary>Higher ones are laid over lower ones.</summary>
    public int Priority { get; set; }

    /// <summary>How fast the effects move; 0 stands still.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Seconds in their own time.</summary>
    public float Time { get; private set; }

    /// <summary>Spares the fighters: only what lies behind them changes.</summary>
    public bool OnlyStage { get; set; }

    protected internal override void DisplayFrame() => Time += GameHost.I.Clock.DisplayDelta * Speed;
}
