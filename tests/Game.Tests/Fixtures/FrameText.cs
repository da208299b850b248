using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Text;
using Yearlight.Battle;
using Yearlight.Battle.Clips;
using Yearlight.Core.Numerics;
using Yearlight.Core.Snapshots;
using Yearlight.Fighters;
using Yearlight.Fighters.Data;

namespace Yearlight.Fixtures;

/// <summary>
/// Everything that decides a fight in one logic frame, as lines of text out of the sprites' snapshots: two machines
/// that compute the same fight write the same lines, and the first one that differs names the culprit.
/// </summary>
public static class FrameText
{
    public static string Of(GameCtrl game)
    {
        var text = new StringBuilder().Append("frame ").Append(game.GameRoundFrame).AppendLine();
        int number = 0;
        foreach (IGameSprite sprite in game.spritesCtrl.GetGameSprites())
            if (sprite is IFrameSyncObject stored) Write(text, $"{sprite.GetType().Name}{number++}", stored.GetBaseFrameSyncData(), depth: 0);
        return text.ToString();
    }

    private static void Write(StringBuilder text, string path, object? value, int depth)
    {
        // Names of sprites are drawn anew in each run, and designer records never change.
        if (depth > 9 || value is null or IGameSprite or IFighterCtrl or Delegate or Type) return;
        switch (value)
        {
            case string id when id.StartsWith("FM-", StringComparison.Ordinal) || id.StartsWith("FE-", StringComparison.Ordinal) || id.StartsWith("BM-", StringComparison.Ordinal): break;
            case Fix64 number: text.Append(path).Append(' ').Append(number.RawValue).AppendLine(); break;
            case string or Enum or bool or int or long or float or double: text.Append(path).Append(' ').AppendLine(Convert.ToString(value, CultureInfo.InvariantCulture)); break;
            case HitVO hit: Write(text, path + ".Damage", hit.Damage, depth); Write(text, path + ".Name", hit.Name, depth); break;
            case IEnumerable items:
                int i = 0;
                foreach (object? item in items) Write(text, $"{path}[{i++}]", item, depth + 1);
                break;
            default: WriteFields(text, path, value, depth); break;
        }
    }

    private static void WriteFields(StringBuilder text, string path, object value, int depth)
    {
        if (!Decides(value.GetType())) return;
        for (Type? type = value.GetType(); type != null && type != typeof(object); type = type.BaseType)
            foreach (FieldInfo field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (field.Name != "<Serial>k__BackingField")      // numbers requests for the whole process
                    Write(text, $"{path}.{field.Name}", field.GetValue(value), depth + 1);
    }

    /// <summary>What is only shown, and what data files say, is the same everywhere or does not matter.</summary>
    private static bool Decides(Type type) => type != typeof(LastRenderParam) && type.Namespace is { } name
        && (name.StartsWith("Yearlight.Core", StringComparison.Ordinal) || name.StartsWith("Yearlight.Fighters", StringComparison.Ordinal)
            || name is "Yearlight.Battle" or "Yearlight.Battle.Clips" || type.Name.StartsWith("ValueTuple", StringComparison.Ordinal));
}
