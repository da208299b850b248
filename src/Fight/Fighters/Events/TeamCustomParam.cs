using Yearlight.Engine.Run;

namespace Yearlight.Fighters.Events;

/// <summary>The variables of each side.</summary>
public sealed class TeamCustomParam
{
    private readonly Dictionary<TEAMID, CustomParamDict> teamDict = [];

    public CustomParamDict GetParamDict(TEAMID teamId)
    {
        if (!teamDict.TryGetValue(teamId, out CustomParamDict? dict)) teamDict[teamId] = dict = new CustomParamDict();
        return dict;
    }

    public void Clear() => teamDict.Clear();

    public void ClearRound()
    {
        foreach (CustomParamDict dict in teamDict.Values) dict.ClearRound();
    }
}
