using Yearlight.Data.Fighters;
using Yearlight.Engine.Assets;
using Yearlight.Engine.Models;
using Yearlight.Platform.Objects;
using Yearlight.Platform.Scenes;

namespace Yearlight.Engine;

public sealed class LoadingTests : IDisposable
{
    private readonly EngineFixture _engine = new();
    private readonly List<float> _progress = [];

    public void Dispose() => _engine.Dispose();

    [Fact]
    public async Task Data_models_come_from_the_bundle_and_the_others_keep_their_defaults()
    {
        _engine.Pack("gamedata", ("GameConfigModel", """{ "hpMax": 1200 }"""), ("FighterModel", """
            { "_fighterParams": [ { "id": "x", "sort": 3, "isInSelectList": true }, null, { "id": "y", "sort": 1, "isInSelectList": true, "rank": 4 }, { "id": "boss" } ] }
            """));
        _engine.Pack("pictures");
        string[] paths = [ResUtils.getABUrl("gamedata"), ResUtils.getABUrl("pictures")];

        await ResourceManager.LoadAndCacheAB(ResourceManager.CacheType.DEFAULT, paths, loadAllAssets: true, _progress.Add);
        var model = new GlobalModel();
        model.LoadGameData();

        Assert.Equal([0.25f, 0.5f, 0.75f, 1], _progress);
        Assert.Equal((1200, 30), (model.gameConfigModel.hpMax, model.gameConfigModel.energyLoseDash));
        Assert.Equal(["y", "x"], model.fighterModel.getSelectList().Select(fighter => fighter.id));
        Assert.Equal(["boss", "x", "boss"], model.fighterModel.getFighterByIds(["boss", "?", "x", "boss"])!.Select(fighter => fighter.id));
        Assert.Null(model.fighterModel.getFighterByIds([]));
        Assert.Equal((0, 4), model.fighterModel.getMinAndMaxRank());
        Assert.Contains("未找到 fighterParam : z", Assert.Throws<KeyNotFoundException>(() => model.fighterModel.GetFighterParam("z")).Message);
        Assert.Null(model.fZModel.GetFZParam("z"));
    }

    [Fact]
    public async Task A_missing_bundle_is_reported_and_the_others_are_loaded()
    {
        List<string> failures = [];
        ResourceManager.onError += failures.Add;
        _engine.Pack("pictures");
        bool isComplete = false;

        await ResourceManager.LoadAndCacheAB(ResourceManager.CacheType.DEFAULT,
            [ResUtils.getABUrl("gamedata"), ResUtils.getABUrl("pictures")], loadAllAssets: false, completeHandler: () => isComplete = true);
        ResourceManager.onError -= failures.Add;

        Assert.True(isComplete && ResourceManager.IsOpen("pictures") && !ResourceManager.IsOpen("gamedata"));
        Assert.Equal("加载AB包失败：" + ResUtils.getABUrl("gamedata"), Assert.Single(failures));
        Assert.Null(ResourceManager.getGameDataFromAB<FighterModel>("FighterModel"));
    }

    [Fact]
    public async Task A_fight_reads_what_it_names_and_says_how_far_it_is()
    {
        _engine.Pack("pictures");
        _engine.Pack("a", ("definition", """{ "asset": { "speed": 11 } }"""));
        _engine.Pack("helper", ("definition", """{ "asset": { "hp": 5 } }"""));
        await ResourceManager.LoadAndCacheAB(ResourceManager.CacheType.DEFAULT, [ResUtils.getABUrl("pictures")], loadAllAssets: false);
        var wanted = new CacheGameAssetsVO();
        wanted.PutAssets<FighterAssetParam>("a", "nobody", "a");
        wanted.PutAssets<FZAssetParam>("helper");

        await ResourceManager.CacheGameAssets(wanted, _progress.Add);
        await ResourceManager.CacheGameAssets(wanted);
        ResourceManager.ClearGameAssets();

        Assert.Equal([0.25f, 0.5f, 1], _progress);
        Assert.Equal(11, AssetIds.Find<FighterAssetParam>("a")!.speed);
        Assert.Contains("already cached! helper", _engine.Lines);
    }

    [Fact]
    public void A_scene_that_waits_is_shown_when_it_is_told_to()
    {
        _engine.Game.Host.MainThread.Install();
        _engine.Game.Host.Scenes.Register("menu", () => new EmptyScene());
        bool isLoaded = false;

        _ = ResourceManager.LoadScene("menu", showSceneAfterLoad: false, completeHandler: () => isLoaded = true);
        Assert.True(_engine.Game.RunUntil(() => isLoaded));
        _engine.Game.RunFrames(3);
        Assert.Equal((true, ""), (ResourceManager.SceneLoaded(), _engine.Game.Host.Scenes.Active));

        ResourceManager.showLoadedScene();
        _engine.Game.RunFrames(2);
        Assert.Equal((false, "menu"), (ResourceManager.SceneLoaded(), _engine.Game.Host.Scenes.Active));
    }

    private sealed class EmptyScene : Scene
    {
        public override void Build(World world) { }
    }
}
