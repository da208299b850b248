using Yearlight.Platform;
using Yearlight.Platform.Drawing.Figures;
using Yearlight.Platform.Objects;

namespace Yearlight.Desktop.Look;

/// <summary>Plays clips one after the other, for ever.</summary>
internal sealed class LookPlayer(FigureClip[] clips) : Component
{
    private float _time;
    private int _clip;

    protected override void DisplayFrame()
    {
        _time += GameHost.I.Clock.DisplayDelta;
        if (_time >= clips[_clip].Length) (_time, _clip) = (0, (_clip + 1) % clips.Length);
        clips[_clip].Sample(Owner, _time);
    }
}
