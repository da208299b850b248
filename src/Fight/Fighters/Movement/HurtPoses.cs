using Yearlight.Battle.Clips;

namespace Yearlight.Fighters.Movement;

/// <summary>
/// The three poses of the clip "hurt": a hit never shows the pose that is still on. Who is held in a throw hangs in the clip "held".
/// </summary>
internal static class HurtPoses
{
    public const string Clip = "hurt";

    private const string HeldClip = "held";
    private static readonly (ClipFrame Start, ClipFrame End) ByTheCollar = (0, 7), Overhead = (8, 16);

    private static readonly (ClipFrame Start, ClipFrame End)[] All = [(0, 5), (10, 15), (20, 25)];

    public static void Play(GameRenderMC? mc)
    {
        if (mc?.hasAnimate(Clip) != true) return;
        (ClipFrame start, ClipFrame end) = All[Choose(Showing(mc))];
        mc.play(PlayParam.Create(Clip, isPlay: true, isLoop: false, start, end));
        mc.renderView();
    }

    /// <summary>A struck fighter is held at a place beside somebody else.</summary>
    public static void Hold(GameRenderMC? mc, Fix64Vector2 place)
    {
        if (mc?.hasAnimate(HeldClip) != true || mc.getCurrentClipName() is not (Clip or HeldClip)) return;
        (ClipFrame start, ClipFrame end) = place.Y > Fix64.Half || place.X < Fix64.Zero ? Overhead : ByTheCollar;
        mc.play(PlayParam.Create(HeldClip, isPlay: true, isLoop: false, start, end));
    }

    /// <summary>Back on his feet; who was held overhead falls.</summary>
    public static void LetGo(GameRenderMC? mc)
    {
        if (mc?.getCurrentClipName() == HeldClip && mc.getCurrentPlayParam()?.startFrame == ByTheCollar.Start) Play(mc);
    }

    /// <summary>The pose on the screen, or -1.</summary>
    private static int Showing(GameRenderMC mc)
    {
        if (mc.getCurrentClipName() != Clip || mc.getCurrentPlayParam()?.startFrame is not { } start || start == default) return -1;
        if (start.Number == null) Log.Warning($"A hurt pose has to start at a frame's number. current.startFrame:{start}");
        for (int i = 0; i < All.Length; i++)
            if (All[i].Start == start) return i;
        return -1;
    }

    /// <summary>Two machines choose the same pose, because clips carry areas and events.</summary>
    private static int Choose(int except)
    {
        int count = except < 0 ? All.Length : All.Length - 1;
        int chosen = (int)(long)Fix64Rand.Range(0, count);
        return except >= 0 && chosen >= except ? chosen + 1 : chosen;
    }
}
