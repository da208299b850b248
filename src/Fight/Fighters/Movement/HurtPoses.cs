using Yearlight.Battle;
using Yearlight.Battle.Clips;

namespace Yearlight.Fighters.Movement;

/// <summary>The three poses of the clip "hurt". A hit never shows the pose that is still on.</summary>
internal static class HurtPoses
{
    public const string Clip = "hurt";

    private static readonly (ClipFrame Start, ClipFrame End)[] All = [(0, 5), (10, 15), (20, 25)];

    public static void Play(GameRenderMC? mc)
    {
        if (mc?.hasAnimate(Clip) != true) return;
        (ClipFrame start, ClipFrame end) = All[Choose(Showing(mc))];
        mc.play(PlayParam.Create(Clip, isPlay: true, isLoop: false, start, end));
        mc.renderView();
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
