using Yearlight.Battle.Clips;

namespace Yearlight.Fighters.Movement;

/// <summary>The parts of the clip "jump" by their frame numbers; drawings fit them.</summary>
internal static class JumpFrames
{
    public const string Clip = "jump";

    public static readonly (ClipFrame Start, ClipFrame End) TakeOff = (0, 2), Rise = (10, 19), Top = (20, 26), Fall = (30, 38);

    public static PlayParam Request((ClipFrame Start, ClipFrame End) frames, bool isLoop) =>
        PlayParam.Create(Clip, isPlay: true, isLoop, frames.Start, frames.End);

    /// <summary>Shows a part of the clip; asked again in every frame, it goes on.</summary>
    public static void Play(GameRenderMC? mc, (ClipFrame Start, ClipFrame End) frames, bool isLoop)
    {
        if (mc?.hasAnimate(Clip) != true) return;
        if (mc.getCurrentPlayParam() is { stateName: Clip, onPlayFinish: null } playing && (playing.startFrame, playing.endFrame) == frames) return;
        mc.play(Request(frames, isLoop));
    }
}
