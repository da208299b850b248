using Yearlight.Battle.Effects;
using Yearlight.Data.Effects;
using Yearlight.Data.Fighters;
using Yearlight.Data.Stages;
using Yearlight.Engine.Assets;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Platform.Scenes;

namespace Yearlight.Battle.Scenes;

/// <summary>
/// The way from scene to scene, for the whole run of the game. It also has the assets of a fight loaded before it,
/// and let go after it.
/// </summary>
public sealed class GlobalCtrl : OrvoSingletom<GlobalCtrl>
{
    /// <summary>How far a fight's data move the bar; its pictures take longer.</summary>
    private const float DataPart = 0.1f;

    private IWindow? _window;

    /// <summary>The one controller; null until the game's managers are up.</summary>
    public static new GlobalCtrl I => SceneSingletom<GlobalCtrl>.I!;

    /// <summary>A scene is about to be loaded: called with its name, also for the one that is on.</summary>
    public event Action<string>? onLoadScene;

    /// <summary>The window has got or lost the focus.</summary>
    public event Action<bool>? onAppFocus;

    public void LoadScene(string id)
    {
        PrepareAvatars(id);
        onLoadScene?.Invoke(id);
        GameHost.I.Scenes.Load(id);
    }

    /// <summary>Loads a scene while the present one goes on; it comes on when its activation is allowed.</summary>
    public SceneLoad LoadSceneAsync(string id)
    {
        if (!SceneNames.IsFight(id)) PrepareAvatars(id);
        onLoadScene?.Invoke(id);
        return GameHost.I.Scenes.LoadInBackground(id);
    }

    /// <summary>A scene that waited comes on now. Until then the screen before a fight showed its portraits.</summary>
    internal static void BeforeShowing(SceneLoad scene)
    {
        if (SceneNames.IsFight(scene.Name)) PrepareAvatars(scene.Name);
    }

    /// <summary>Loads what the chosen fighters and assists need, and what the screen before the fight shows of them.</summary>
    public async Task LoadGameFighters(ResourceManager.LoadProgressHandler? onLoadGameProgress = null, ResourceManager.LoadCompleteHandler? onLoadComplete = null)
    {
        await ResourceManager.CacheGameAssets(Fighters(GameRunModel.I.fightModeData), onLoadGameProgress);
        InitAssets(GameRunModel.I.fightModeData);
        await FightPictures.LoadTeams(GameRunModel.I.fightModeData);
        onLoadComplete?.Invoke();
    }

    /// <summary>Loads all that the chosen fight needs: fighters, assists, the stage and the common effects.</summary>
    public async Task LoadGameAssets(ResourceManager.LoadProgressHandler? onLoadGameProgress = null, ResourceManager.LoadCompleteHandler? onLoadComplete = null)
    {
        await LoadGameAssets(GameRunModel.I.fightModeData, onLoadGameProgress);
        onLoadComplete?.Invoke();
    }

    /// <summary>The same for a fight that was not chosen in the menus.</summary>
    public async Task LoadGameAssets(FightModeData data, ResourceManager.LoadProgressHandler? onLoadGameProgress)
    {
        CacheGameAssetsVO wanted = Fighters(data);
        if (data.mapSelect != null) wanted.PutAssets<MapAssetParam>(data.mapSelect.id);
        wanted.PutAssets<EffectDefine>("effectDefine");
        await ResourceManager.CacheGameAssets(wanted, part => onLoadGameProgress?.Invoke(part * DataPart));

        InitAssets(data);
        data.map = data.mapSelect == null ? null : ResUtils.GetMapAsset(data.mapSelect);
        EffectCtrl.DEFINE = AssetIds.Find<EffectDefine>("effectDefine");
        GlobalModel.I.platformConfigModel.Init();
        await FightPictures.Load(data, part => onLoadGameProgress?.Invoke(DataPart + part * (1 - DataPart)));
        onLoadGameProgress?.Invoke(1);
    }

    public void ClearGameAssetCache()
    {
        EffectCtrl.DEFINE = null;
        ResourceManager.ClearGameAssets();
    }

    /// <summary>Calls after some seconds, through scene changes too; a second or less does not wait.</summary>
    public void DelayCallSimple(float seconds, Action func)
    {
        if (seconds > 1) GameHost.I.Routines.Delay(Owner, seconds, func);
        else func();
    }

    /// <summary>The names of the large portraits of some fighters and assists, each once.</summary>
    public static List<string> getAvatars(IEnumerable<BaseBaseParam?> baseParams) =>
        [.. baseParams.Select(AvatarOf).Where(avatar => !string.IsNullOrEmpty(avatar)).Select(avatar => avatar!).Distinct()];

    protected override void Refused() => Log.Error("GlobalCtrl 是单例，不能重复使用！");

    protected override void Installed()
    {
        base.Installed();
        _window = GameHost.I.Find<IWindow>();
        if (_window != null) _window.FocusChanged += OnFocusChanged;
        Log.Info("GlobalCtrl inited");
    }

    protected override void Removed()
    {
        if (_window != null) _window.FocusChanged -= OnFocusChanged;
    }

    private static CacheGameAssetsVO Fighters(FightModeData data)
    {
        CacheGameAssetsVO wanted = new();
        foreach (FighterGoupVO side in new[] { data.playerGroup, data.enemyGroup })
            wanted.PutAssetsMulti<FighterAssetParam>([.. side.GetFighterSelectIds()]);
        foreach (FighterGoupVO side in new[] { data.playerGroup, data.enemyGroup })
            if (side.assisterSelect != null) wanted.PutAssets<FZAssetParam>(side.assisterSelect.id);
        return wanted;
    }

    private static void InitAssets(FightModeData data)
    {
        data.playerGroup.InitAssetsBySelects();
        data.enemyGroup.InitAssetsBySelects();
    }

    private static string? AvatarOf(BaseBaseParam? param) => param switch
    {
        FighterBaseParam fighter => fighter.avatar,
        FZBaseParam assist => assist.avatar,
        _ => null,
    };

    /// <summary>Menus have all large portraits at hand, the order screen those of the chosen, a fight none.</summary>
    private static void PrepareAvatars(string scene)
    {
        switch (scene)
        {
            case SceneNames.Menu or SceneNames.Selection:
                _ = ResourceManager.CacheAllAvatars();
                break;
            case SceneNames.Order:
                FightModeData data = GameRunModel.I.fightModeData;
                List<string> kept = getAvatars([.. data.playerGroup.fighterSelects ?? [], .. data.enemyGroup.fighterSelects ?? [],
                    data.playerGroup.assisterSelect, data.enemyGroup.assisterSelect]);
                ResourceManager.ClearAvatarCache(avatar => kept.Contains(avatar.Name));
                break;
            case var fight when SceneNames.IsFight(fight):
                ResourceManager.ClearAvatarCache();
                break;
        }
    }

    private void OnFocusChanged(bool hasFocus) => onAppFocus?.Invoke(hasFocus);
}
