using Yearlight.Platform.Input;
using Yearlight.Platform.Loop;
using Yearlight.Platform.Sound;
using Yearlight.Platform.Storage;

namespace Yearlight.Platform.Headless;

/// <summary>
/// The game without window, card or sound: the same scenes, moved by hand. Time stands still between the calls.
/// Its data folder is its own and goes with it.
/// </summary>
public sealed class HeadlessGame : IDisposable
{
    /// <summary>A display frame of a usual screen.</summary>
    public const double FrameSeconds = 1.0 / 60;

    private readonly string _folder = Path.Combine(Path.GetTempPath(), "yearlight-" + Guid.NewGuid().ToString("N"));

    public HeadlessGame()
    {
        Host = new GameHost();
        Host.Clock.Wall = Wall;
        Devices = new ScriptedDevices(Host.Clock);
        Sound = new SilentAudioOutput(Host.Clock);
        Host.UseDevices(Devices).Provide<IAudioOutput>(Sound).Provide(new KeyValueStore()).Provide(new DataFolder(_folder));
    }

    public GameHost Host { get; }

    public ScriptedDevices Devices { get; }

    public SilentAudioOutput Sound { get; }

    /// <summary>Moves with the game's frames, from a fixed day on.</summary>
    public ManualTime Wall { get; } = new(new DateTimeOffset(2026, 1, 1, 12, 0, 0, TimeSpan.Zero));

    /// <summary>Runs display frames of equal length.</summary>
    public void RunFrames(int count, double seconds = FrameSeconds)
    {
        for (int i = 0; i < count; i++)
        {
            Wall.Now += TimeSpan.FromSeconds(seconds);
            Host.Loop.Turn(seconds);
        }
    }

    /// <summary>Runs display frames that each hold exactly one fixed step.</summary>
    public void RunSteps(int count)
    {
        for (int i = 0; i < count; i++)
        {
            Clock clock = Host.Clock;
            RunFrames(1, clock.FixedTime + Clock.FixedDelta - clock.Time + 1e-9);
        }
    }

    /// <summary>Runs until the condition holds; false when it did not within that many seconds of game time.</summary>
    public bool RunUntil(Func<bool> condition, double atMostSeconds = 60)
    {
        for (double end = Host.Clock.Time + atMostSeconds; Host.Clock.Time < end; RunFrames(1))
            if (condition()) return true;
        return condition();
    }

    public void Dispose()
    {
        Host.Dispose();
        if (Directory.Exists(_folder)) Directory.Delete(_folder, recursive: true);
    }
}
