using Yearlight.Engine;

namespace Yearlight.Player.Profile;

/// <summary>The arcade run in progress, as it is saved: always the mission that comes next.</summary>
public sealed class PlayerMissionVO
{
    public GameConst.GameMode gameMode { get; set; }
    public int currentMission { get; set; }
    public long currentScore { get; set; }
    public int missionTime { get; set; }

    /// <summary>Ids; none without a run.</summary>
    public List<string>? selectFighters { get; set; }
    public string? selectFZ { get; set; }

    /// <summary>No run. The mode stays.</summary>
    public void Clear()
    {
        currentMission = 0;
        currentScore = 0;
        missionTime = 0;
        selectFighters = null;
        selectFZ = null;
    }
}
