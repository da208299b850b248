using Yearlight.Battle.Effects;
using Yearlight.Battle.View.Cameras;
using Yearlight.Data.Events;

namespace Yearlight.Fighters.Events.Processors;

/// <summary>Asks the camera to look at somebody, as event data says.</summary>
internal static class CameraRequests
{
    public static void Show(CameraEffectSetVO set, IGameSprite target)
    {
        if (set.type == CameraEffectType.None) return;
        EffectCtrl.I?.cameraEffect(new CameraEffectVO(set.type, target, set.holdTime)
        {
            zoomScale = set.zoomScale,
            ingoreBounds = set.ingoreBounds,
            cameraFocusSmooth = set.cameraFocusSmooth,
            focusOffset = set.focusOffset,
        });
    }
}
