using Yearlight.Online.Lockstep;
using Yearlight.Online.Sessions;

namespace Yearlight.Spare.Online.Lockstep;

/// <summary>The keys of a player who is heard of now and then: what he presses in quick succession counts as pressed together.</summary>
public sealed class HeldKeys(OnlineClock clock)
{
    private const double Together = 0.05;

    private double _lastUpdateTime;

    public PlayerInputStateDto State { get; private set; }

    public void MergeOrUpdate(short inputInt)
    {
        if (inputInt == State.Mask) return;
        double now = clock.Seconds;
        bool joins = inputInt != 0 && now - _lastUpdateTime <= Together;
        State = new PlayerInputStateDto(joins ? (short)(State.Mask | inputInt) : inputInt);
        _lastUpdateTime = now;
    }
}
