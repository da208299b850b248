using System.Globalization;
using Yearlight.Battle;
using Yearlight.Battle.Clips;

namespace Yearlight.Fighters.Movement;

/// <summary>The three poses of the clip "hurt". A hit never shows the pose that is still on.</summary>
internal static class HurtPoses
{
    public const string Clip = "hurt";

    private static readonly (object Start, object End)[] All = [(0, 5), (10, 15), (20, 25)];

    public static void Play(GameRenderMC? mc)
    {
        if (mc?.hasAnimate(Clip) != true) return;
        (object start, object end) = All[Choose(Showing(mc))];
        mc.play(PlayParam.Create(Clip, isPlay: true, isLoop: false, start, end));
        mc.renderView();
    }

    /// <summary>The pose on the screen, or -1.</summary>
    private static int Showing(GameRenderMC mc)
    {
        if (mc.getCurrentClipName() != Clip || mc.getCurrentPlayParam()?.startFrame is not { } start) return -1;
        if (start is not int frame && !int.TryParse(start as string, CultureInfo.InvariantCulture, out frame))
        {
            Log.Warning($"A hurt pose has to start at a frame's number. current.startFrame:{start}");
            return -1;
        }
        for (int i = 0; i < All.Length; i++)
            if ((int)All[i].Start == frame) return i;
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
