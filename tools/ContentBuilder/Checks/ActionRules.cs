using System.Text.Json.Nodes;
using Yearlight.ContentBuilder.Fights;

namespace Yearlight.ContentBuilder.Checks;

/// <summary>What clips open, and how they carry the fighter away and back.</summary>
public sealed class ActionRules(FightData data) : Rules(data)
{
    /// <summary>Usual speeds are 10 units a second; nothing moves eight times as fast on purpose.</summary>
    private const float TooFast = 8;

    private static readonly string[] Freedoms = ["allowDash", "allowJump", "allowFace"];

    public override IEnumerable<Problem> Problems() => Clips.SelectMany(clip => Dash(clip).Concat(Moves(clip)).Concat(Actions(clip)));

    private IEnumerable<Problem> Dash(string clip)
    {
        if (clip != "dash" || Data.Kind != "fighter" || Data.Script.Markers.Count == 0) yield break;
        var moves = Data.EventsOf(clip, "moveList").ToArray();
        if (!moves.Any(m => m.IsSet("dash"))) yield return InEvents(clip, "nothing moves the fighter", "Add { \"dash\": true } to a moveList");
        if (!moves.Any(m => m.IsSet("dashStop"))) yield return InEvents(clip, "nothing stops the dash", "Add { \"dashStop\": true } near its end");
    }

    private IEnumerable<Problem> Moves(string clip)
    {
        bool lands = Data.EventsOf(clip, "actionList").Any(a => a.IsSet("touchFloorBreakAct") || a.Action("touchFloorAction") != null);
        foreach (var move in Data.EventsOf(clip, "moveList"))
        {
            if (move.Data["move"] is not JsonArray speed) continue;
            float x = (float)speed[0]!, y = (float)speed[1]!;
            bool isPercent = !(move.Text("movePercent") is "false");
            if (isPercent && !move.IsSet("once") && MathF.Max(MathF.Abs(x), MathF.Abs(y)) > TooFast)
                yield return InEvents(move.Group, $"move [{x}, {y}] is that many times the fighter's speed",
                    "Write a smaller number, or \"movePercent\": false for units a second");
            if (y > 0 && !lands && clip != "jump" && Data.Kind == "fighter")
                yield return InEvents(clip, "it lifts the fighter and never lets it land",
                    "Add an actionList with \"touchFloorBreakAct\": \"Yes\" or a touchFloorAction");
        }
    }

    /// <summary>Each action event states these anew, so a later one that leaves them out takes them away again.</summary>
    private IEnumerable<Problem> Actions(string clip)
    {
        var open = new HashSet<string>();
        foreach (var action in Data.EventsOf(clip, "actionList"))
            foreach (string freedom in Freedoms)
                if (action.IsSet(freedom)) open.Add(freedom);
                else if (open.Contains(freedom) && action.Data[freedom] == null)
                    yield return InEvents(action.Group, $"{clip} has allowed {freedom} before, and this event forbids it again by leaving it out",
                        $"Write \"{freedom}\": true, or false if that is meant");
    }
}
