using Yearlight.Platform.Objects;
using Yearlight.Platform.Scenes;

namespace Yearlight.Platform.Loop;

/// <summary>
/// One turn for each display frame: devices are read once, fixed steps that are due run, display frame and late frame follow,
/// then scenes change, everything new starts and settles, and what was destroyed is cleaned up. The host draws afterwards:
/// nothing is ever seen before it has started.
/// </summary>
public sealed class GameLoop(Clock clock, World world, RoutineRunner routines, MainThread mainThread, SceneManager scenes)
{
    /// <summary>More steps than this in one frame are dropped, so that a stall does not spiral.</summary>
    public const int MaxStepsPerFrame = 8;

    /// <summary>Where devices are read: before anything else of the frame.</summary>
    public event Action? FrameBegins;

    /// <summary>After the fixed steps of a frame, before its display-frame hooks.</summary>
    public event Action? StepsDone;

    /// <summary>After the late hooks and a change of scene, right before the picture: interface layout and sounds settle here.</summary>
    public event Action? FrameEnds;

    /// <summary>Runs one display frame that is this many seconds long.</summary>
    public void Turn(double seconds)
    {
        clock.BeginFrame(seconds);
        FrameBegins?.Invoke();
        RunFixedSteps();
        StepsDone?.Invoke();
        world.Hooks.Run(HookLists.Hook.DisplayFrame);
        mainThread.RunPosted();
        routines.RunDue();
        world.Hooks.Run(HookLists.Hook.LateFrame);
        scenes.ChangeIfDue();
        world.Hooks.RunStarts();
        FrameEnds?.Invoke();
        world.CleanUp();
    }

    private void RunFixedSteps()
    {
        clock.IsInFixedStep = true;
        for (int step = 0; step < MaxStepsPerFrame && clock.TakeStep(); step++) world.Hooks.Run(HookLists.Hook.FixedStep);
        clock.IsInFixedStep = false;
        clock.DropMissedSteps();
    }
}
