namespace Yearlight.Engine.Run;

/// <summary>What the menus hand to a fight and get back from it.</summary>
public sealed class GameRunModel
{
    private GameRunModel() { }

    public static GameRunModel I => GameHost.I.Own(static () => new GameRunModel());

    public bool inited { get; private set; }

    /// <summary>The game in progress; there once the model was initialised.</summary>
    public FightModeData fightModeData { get; private set; } = null!;

    /// <summary>The settings of the rounds to come.</summary>
    public GameRunSetting currentSetting { get; } = new();

    public GameConst.GameMode gameMode { get; set; }

    public OLParam OLParam { get; private set; } = null!;

    /// <summary>Runs at start-up and each time the main menu opens; then only the arcade run starts anew.</summary>
    public void init()
    {
        if (inited)
        {
            fightModeData.missionIndex = 0;
            return;
        }
        inited = true;
        fightModeData = new FightModeData();
        OLParam = new OLParam();
    }
}
