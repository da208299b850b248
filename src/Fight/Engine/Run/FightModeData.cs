using Yearlight.Data.Fighters;
using Yearlight.Data.Stages;
using Yearlight.Engine.Assets;
using Yearlight.Fighters;
using Yearlight.Fighters.Events;

namespace Yearlight.Engine.Run;

/// <summary>One game in progress: both sides, the stage, and how it stands.</summary>
public sealed class FightModeData
{
    public FighterGoupVO playerGroup { get; } = new();

    /// <summary>Player 2 or the computer.</summary>
    public FighterGoupVO enemyGroup { get; } = new();

    public bool playerWin { get; set; }

    /// <summary>The stage as loaded, and as chosen.</summary>
    public MapAssetParam? map { get; set; }
    public MapBaseParam? mapSelect { get; set; }

    /// <summary>How far the arcade run is.</summary>
    public int missionIndex { get; set; }
    public long missionScore { get; set; }
    public int missionTime { get; set; }

    /// <summary>Seconds that the round clock has counted in this game.</summary>
    public int gameTimeSec { get; set; }

    public bool gameFinished { get; set; }
    public bool roundFinished { get; set; }
    public float gameTimeScale { get; set; } = 1;

    /// <summary>The round clock runs.</summary>
    public bool renderTime { get; set; } = true;

    public AcradeConst.GameBGMode gameBGMode { get; set; }
    public TeamCustomParam teamCustomParam { get; } = new();
    public CustomParamDict globalCustomParam { get; } = new();

    /// <summary>The assist that the fighter's side has chosen.</summary>
    public FZAssetParam? getAssisterByFighter(IGameSprite fighter) => fighter.getTeam()?.id switch
    {
        TEAMID.P1 => playerGroup.assister,
        TEAMID.P2 => enemyGroup.assister,
        _ => null,
    };

    /// <summary>A new arcade run.</summary>
    public void ResetMission()
    {
        missionIndex = 0;
        missionScore = 0;
        missionTime = 0;
    }

    public void ResetGame()
    {
        ResetResult();
        gameTimeSec = 0;
        playerGroup.ResetGame();
        enemyGroup.ResetGame();
    }

    public void ResetRound()
    {
        roundFinished = false;
        renderTime = true;
        playerGroup.ResetRound();
        enemyGroup.ResetRound();
        teamCustomParam.ClearRound();
        globalCustomParam.ClearRound();
    }

    /// <summary>The fight is torn down: what was loaded is let go, what was chosen stays.</summary>
    public void OnGameDestroy()
    {
        ResetResult();
        gameBGMode = AcradeConst.GameBGMode.DEFAULT;
        playerGroup.OnGameDestroy();
        enemyGroup.OnGameDestroy();
    }

    /// <summary>Turns what was chosen into what a fight needs.</summary>
    public void InitAssetsBySelects()
    {
        playerGroup.InitAssetsBySelects();
        enemyGroup.InitAssetsBySelects();
        if (mapSelect != null) map = ResUtils.GetMapAsset(mapSelect);
    }

    private void ResetResult()
    {
        playerWin = false;
        gameFinished = false;
        renderTime = true;
        teamCustomParam.Clear();
        globalCustomParam.ClearAll();
    }
}
