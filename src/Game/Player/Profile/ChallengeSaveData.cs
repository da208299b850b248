namespace Yearlight.Player.Profile;

/// <summary>The player's progress in the challenges.</summary>
public sealed class ChallengeSaveData
{
    private const int AttemptsADay = 3;

    /// <summary>Attempts left today; a stage without an entry has all of them.</summary>
    public Dictionary<string, int> stageRemainingCounts { get; set => field = value ?? []; } = [];

    /// <summary>Stages cleared at least once, in the order of their first clear.</summary>
    public List<string> firstClearStages { get; set => field = value ?? []; } = [];

    public int GetStageRemainingCount(string stageId) => stageRemainingCounts.GetValueOrDefault(stageId, AttemptsADay);

    public void UseStageCount(string stageId) => stageRemainingCounts[stageId] = Math.Max(0, GetStageRemainingCount(stageId) - 1);

    /// <summary>Whether clearing the stage now would be the first time.</summary>
    public bool IsFirstClear(string stageId) => !firstClearStages.Contains(stageId);

    public void RecordFirstClear(string stageId)
    {
        if (IsFirstClear(stageId)) firstClearStages.Add(stageId);
    }

    /// <summary>A new day: all attempts are back.</summary>
    public void ResetDaily() => stageRemainingCounts.Clear();
}
