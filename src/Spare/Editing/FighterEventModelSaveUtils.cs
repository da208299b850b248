using System.Collections;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Yearlight.Data.Events;
using Yearlight.Engine.Assets;

namespace Yearlight.Spare.Editing;

/// <summary>Writes event data as text that the game reads.</summary>
public static class FighterEventModelSaveUtils
{
    private static readonly JsonSerializerOptions Format = new(RecordReader.Options)
    {
        WriteIndented = true,
        TypeInfoResolver = RecordReader.Options.TypeInfoResolver!.WithAddedModifier(LeaveOutEmptyLists),
    };

    public static string Save(this FighterEventSysModel model) => JsonSerializer.Serialize(model, Format);

    /// <summary>A list that is worth writing; nothing for an empty one.</summary>
    public static List<T>? CheckListSaveAble<T>(List<T>? list) => IsSaveAble(list) ? list : null;

    private static void LeaveOutEmptyLists(JsonTypeInfo info)
    {
        foreach (JsonPropertyInfo field in info.Properties) field.ShouldSerialize = static (_, value) => IsSaveAble(value);
    }

    private static bool IsSaveAble(object? value) =>
        value is not (null or ICollection { Count: 0 } or EventParamListVO { IsEmpty: true } or ConditionParamListVO { Enabled: false });
}
