using System.Text.Json.Nodes;
using Yearlight.ContentBuilder.Fights;

namespace Yearlight.ContentBuilder.Checks;

/// <summary>Groups that never run, run for ever, or run twice; variables that do not count.</summary>
public sealed class GroupRules(FightData data) : Rules(data)
{
    public override IEnumerable<Problem> Problems()
    {
        foreach (var twice in Data.Script.Markers.GroupBy(m => m).Where(g => g.Count() > 1))
            yield return InEvents($"{twice.Key.Clip}@{twice.Key.Frame}", $"'{twice.Key.Name}' stands there twice", "Keep one");
        foreach (var (id, group) in Data.Script.Groups)
        {
            var nested = EventScript.NestedIds(group).ToArray();
            foreach (string missing in nested.Where(n => !Data.Script.Groups.ContainsKey(n)))
                yield return InEvents(id, $"its seniorList names '{missing}', which is no group", "Correct the name");
            if (nested.Where(Data.Script.Groups.ContainsKey).Any(n => Data.Script.WithNested(n).Contains(id)))
                yield return InEvents(id, "the group runs itself through its seniorList, without end", "Take one of the names out");
            if (!HasEvents(group))
                yield return InEvents(id, "the group has no enabled event and would be dropped without a word", "Fill it or take it out");
            foreach (var change in Changes(group).Where(c => c["type"]?.ToString() == "AssignIfAbsent" && c["resetOnRound"]?.ToString() != "true"))
                yield return InEvents(id, $"the variable '{change["param"]}' would never change again", "Write \"resetOnRound\": true");
        }
    }

    private static bool HasEvents(JsonObject group)
    {
        bool actions = EventScript.Lists.Any(list => (group["paramList"]?[list] as JsonArray)?.Count > 0);
        return actions || group["conditionParamList"] != null && group["elseParamList"] != null;
    }

    private static IEnumerable<JsonObject> Changes(JsonObject group) => EventScript.Events(group, "propertyList")
        .SelectMany(e => e["customParam"] as JsonArray ?? []).OfType<JsonObject>();
}
