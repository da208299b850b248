using Yearlight.Fighters.Events.Model;

namespace Yearlight.Fighters.Events.Conditions;

/// <summary>Tells what a fighter is doing in the words of its data.</summary>
public static class StatusConditionUtil
{
    /// <summary>Whether any of them is the case.</summary>
    public static bool checkFighterStatus(BaseFighter? target, List<FighterStatusType> status) => throw new NotImplementedException();
}
