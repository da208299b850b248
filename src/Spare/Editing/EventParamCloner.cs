using Yearlight.Data.Effects;
using Yearlight.Data.Events;
using Yearlight.Data.Fighters;
using Yearlight.Spare.Utils;

namespace Yearlight.Spare.Editing;

/// <summary>Copies records of event data with everything in them; the assets that they name are shared.</summary>
public static class EventParamCloner
{
    public static T DeepCopy<T>(T obj) where T : class => ObjectCopier.Copy(obj, IsAsset);

    private static bool IsAsset(object value) =>
        value is EffectParam or BaseFighterAssetParam or PresetEventParam or SoundClip or Template or Material;
}
