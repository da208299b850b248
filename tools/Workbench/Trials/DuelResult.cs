namespace Yearlight.Workbench.Trials;

/// <summary>How a fight ended: the life that is left to both, and how long it took.</summary>
internal readonly record struct DuelResult(double LeftLife, double RightLife, double Seconds)
{
    /// <summary>1 for a victory of the left side, 0 for a defeat, and half of each for a draw.</summary>
    public double WonByLeft => (Math.Sign(LeftLife - RightLife) + 1) / 2.0;
}
