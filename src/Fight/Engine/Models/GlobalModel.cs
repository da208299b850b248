using Yearlight.Battle.View.Cameras;
using Yearlight.Data.Challenge;
using Yearlight.Data.Fighters;
using Yearlight.Data.Player;
using Yearlight.Engine.Assets;
using Yearlight.Engine.Run;
using Yearlight.Engine.Settings;
using Yearlight.Input.Computer;

namespace Yearlight.Engine.Models;

/// <summary>The game's data, held for the whole run and shared by everybody.</summary>
public sealed class GlobalModel : OrvoSingletom<GlobalModel>
{
    public const string Version = "V1.3";
    public const string VersionLabel = "V1.3";
    public const string VersionDate = "2026/06/05";

    /// <summary>Version of what online players say to each other.</summary>
    public const string VersionOL = "V1.10";

    private static readonly string[] ArcadeRuns = ["arcade-sellum", "arcade-corvan"];

    /// <summary>The game's data; before the managers are up, every model with its defaults.</summary>
    public static new GlobalModel I => SceneSingletom<GlobalModel>.I ?? GameHost.I.Own(static () => new GlobalModel());

    public FighterModel fighterModel { get; set; } = new();
    public FighterFZModel fZModel { get; set; } = new();
    public MapModel mapModel { get; set; } = new();
    public GameConfigModel gameConfigModel { get; set; } = new();
    public DefaultConfigModel defaultConfigModel { get; set; } = new();
    public GameSettingModel gameSettingModel { get; } = new();
    public ScreenInputSetModel screenInputSetModel { get; set; } = new();
    public BGMModel BgmModel { get; set; } = new();
    public VoiceModel VoiceModel { get; set; } = new();
    public SoundModel SoundModel { get; set; } = new();

    /// <summary>One arcade run for each of the two peoples.</summary>
    public List<AcradeGameModel> AcradeGameModels { get; set; } = [];

    public FighterTrailPreset fighterTrailPreset { get; set; } = new();

    public FighterAILevelConfigModel fighterAILevelConfigModel { get; set; } = new();

    /// <summary>How the computer opponent thinks: the text of its behaviour tree. Without one it stands still.</summary>
    public TextAsset fighterAI { get; set; } = new("fighterAI", """{ "selector": [] }"""u8.ToArray());

    public PlatformConfigModel platformConfigModel { get; set; } = new();
    public GameSelectModel gameSelectModel { get; set; } = new();

    /// <summary>What has to be earned.</summary>
    public LockFighterSetting lockFighterSetting { get; set; } = new();
    public LockMapSetting lockMapSetting { get; set; } = new();

    public SignInSetting signInSetting { get; set; } = new();

    public DailySetting dailySetting { get; set; } = new();

    public ChallengeConfigDatabase ChallengeConfigDatabase { get; set; } = new();

    /// <summary>Takes every model from the bundle "gamedata"; one that is missing there keeps its defaults.</summary>
    public void LoadGameData()
    {
        fighterModel = Load("FighterModel", fighterModel);
        fZModel = Load("FZModel", fZModel);
        mapModel = Load("MapModel", mapModel);
        gameConfigModel = Load("GameConfigModel", gameConfigModel);
        defaultConfigModel = Load("DefaultConfigModel", defaultConfigModel);
        screenInputSetModel = Load("ScreenInputSetModel", screenInputSetModel);
        BgmModel = Load("music", BgmModel);
        VoiceModel = Load("voices", VoiceModel);
        SoundModel = Load("interface-sounds", SoundModel);
        platformConfigModel = Load("PlatformConfigModel", platformConfigModel);
        gameSelectModel = Load("GameSelectModel", gameSelectModel);
        lockFighterSetting = Load("LockFighterSetting", lockFighterSetting);
        lockMapSetting = Load("LockMapSetting", lockMapSetting);
        signInSetting = Load("SignInSetting", signInSetting);
        dailySetting = Load("DailySetting", dailySetting);
        ChallengeConfigDatabase = Load("ChallengeConfigDatabase", ChallengeConfigDatabase);
        fighterAILevelConfigModel = Load("aiLevels", fighterAILevelConfigModel);
        AcradeGameModels = [.. ArcadeRuns.Where(ResourceManager.HasGameData).Select(ResourceManager.getGameDataFromAB<AcradeGameModel>).OfType<AcradeGameModel>()];
        fighterAI = Load("fighterAI", fighterAI);
        fighterTrailPreset = Load("trailPreset", fighterTrailPreset);
        CameraCtrl.CAMERA_CONFIG = Load("CameraConfig", new CameraConfig());
    }

    /// <summary>The run of the people to which the player's first fighter belongs.</summary>
    public AcradeGameModel? GetCurrentAcradeGameModel() =>
        GameRunModel.I.fightModeData.playerGroup.fighterSelects is [var first, ..] ? GetCurrentAcradeGameModel(first.seriesType) : null;

    public AcradeGameModel? GetCurrentAcradeGameModel(SeriesType fighterSeriesType) =>
        AcradeGameModels.Find(model => model.seriesType == fighterSeriesType);

    /// <summary>Nothing when the run is over.</summary>
    public AcradeConfigVO? GetCurrentMission() =>
        GetCurrentAcradeGameModel()?.missions.ElementAtOrDefault(GameRunModel.I.fightModeData.missionIndex);

    protected override void Refused() => Log.Error("GlobalModel 是单例组件，不能重复调用！");

    private static T Load<T>(string name, T usual) where T : class =>
        ResourceManager.HasGameData(name) ? ResourceManager.getGameDataFromAB<T>(name) ?? usual : usual;
}
