using Yearlight.Data.Effects;
using Yearlight.Data.Events;

namespace Yearlight.Spare.Editing;

/// <summary>Whether a setting of the picture starts anything, so that an authoring tool shows its details.</summary>
public static class PictureHints
{
    extension(SlowDownSetVO slow)
    {
        public bool enab => slow.enable == CustomChecker.Yes;
    }

    extension(ShineEffectSetVO flash)
    {
        public bool enab => flash.strengh != ShineStrengh.NONE;
    }

    extension(LightEffectSetVO light)
    {
        public bool enab => light.type != LightEffectType.None;
    }

    extension(ShakeEffectSetVO shake)
    {
        public bool enab => shake.strengh is not (ShakeStrengh.NONE or ShakeStrengh.OVER);
    }

    extension(TailEffectSetVO trail)
    {
        public bool enab => trail.enable == CustomChecker.Yes;
    }

    extension(CameraEffectSetVO camera)
    {
        public bool enab => camera.type == CameraEffectType.FOCUS_ONE;
    }

    extension(VolumeEffectSetVO look)
    {
        public bool enab => look.type is not (VolumeEffectType.UNSET or VolumeEffectType.CLEAR);

        public bool customTimeEnab => look.enab && look.customTime;
    }
}
