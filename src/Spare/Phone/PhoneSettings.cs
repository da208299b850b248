using Yearlight.Engine;
using Yearlight.Engine.Settings;

namespace Yearlight.Spare.Phone;

/// <summary>The settings with which a phone begins.</summary>
public static class PhoneSettings
{
    extension(GameSettingModel settings)
    {
        /// <summary>As much as the device's score allows.</summary>
        public void initDefaultAndroid()
        {
            settings.comLevel = 2;
            settings.shake = true;
            settings.screenRatio = "AUTO";
            (settings.effectLevel, int size, settings.frameRate, settings.volmeEffect) = DevicePerformanceScorer.Evaluate().level switch
            {
                DevicePerformanceScorer.PerformanceLevel.Low => (EffectLevel.MEDIUM, 1, 30, false),
                DevicePerformanceScorer.PerformanceLevel.Medium => (EffectLevel.MEDIUM, 1, 60, false),
                DevicePerformanceScorer.PerformanceLevel.High => (EffectLevel.HIGH, 2, 60, true),
                DevicePerformanceScorer.PerformanceLevel.Great => (EffectLevel.VERY_HIGH, 3, 60, true),
                _ => (EffectLevel.BEST, 3, 144, true),
            };
            settings.resolution = ResolutionUtil.GetResolution(size).name;
        }
    }

    extension(GameSettingCtrl)
    {
        public static void setEffectLevelAndroid(string value) => GameSettingCtrl.setEffectLevel(value);
    }

    extension(ResolutionUtil)
    {
        /// <summary>The nearest entry of the list.</summary>
        public static ResolutionVO GetResolution(int index) => ResolutionUtil.GetResolutions()[Math.Clamp(index, 0, ResolutionUtil.GetResolutions().Count - 1)];
    }
}
