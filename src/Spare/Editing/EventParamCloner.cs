using System.Collections;
using System.Reflection;
using Yearlight.Battle.Effects.Data;
using Yearlight.Fighters.Data;
using Yearlight.Fighters.Events.Model;

namespace Yearlight.Spare.Editing;

/// <summary>Copies records of event data with everything in them; the assets that they name are shared.</summary>
public static class EventParamCloner
{
    public static T DeepCopy<T>(T obj) where T : class => (T)Copy(obj, new(ReferenceEqualityComparer.Instance))!;

    /// <summary>What stands in a record twice stands in its copy twice.</summary>
    private static object? Copy(object? source, Dictionary<object, object> copies)
    {
        if (source is null or string or ValueType || IsAsset(source)) return source;
        if (copies.TryGetValue(source, out object? known)) return known;
        object copy = copies[source] = Activator.CreateInstance(source.GetType())!;
        if (source is IList items)
        {
            foreach (object? item in items) ((IList)copy).Add(Copy(item, copies));
            return copy;
        }

        foreach (PropertyInfo field in source.GetType().GetProperties())
            if (field.SetMethod is { IsPublic: true }) field.SetValue(copy, Copy(field.GetValue(source), copies));
        return copy;
    }

    private static bool IsAsset(object value) =>
        value is EffectParam or BaseFighterAssetParam or PresetEventParam or SoundClip or Template or Material;
}
