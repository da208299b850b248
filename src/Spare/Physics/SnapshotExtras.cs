using System.Reflection;
using Yearlight.Core.Snapshots;

namespace Yearlight.Spare.Physics;

/// <summary>Copies of stored states.</summary>
public static class SnapshotExtras
{
    /// <summary>Takes over what the other record holds under the same names. Parts of it are shared afterwards, not copied.</summary>
    public static void SetFrom(this BaseFrameSyncData record, BaseFrameSyncData source)
    {
        foreach (FieldInfo field in source.GetType().GetFields())
            if (record.GetType().GetField(field.Name) is { } own && own.FieldType.IsAssignableFrom(field.FieldType)) own.SetValue(record, field.GetValue(source));
    }
}
