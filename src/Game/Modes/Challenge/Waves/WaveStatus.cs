namespace Yearlight.Modes.Challenge.Waves;

public enum WaveStatus
{
    Waiting = 0,
    Spawning = 1,
    Active = 2,
    Cleared = 3,
}
