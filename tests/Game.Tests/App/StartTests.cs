using Yearlight.App.Startup;
using Yearlight.Engine.Models;
using Yearlight.Platform.Headless;
using Yearlight.Platform.Objects;

namespace Yearlight.App;

public sealed class StartTests
{
    [Fact]
    public void Whom_the_arcade_tables_name_but_the_game_has_not_is_told_at_the_start()
    {
        using HeadlessGame game = new();
        GlobalModel data = new() { AcradeGameModels = [new() { missions = [new() { fighters = ["nobody"], assisters = ["none"], maps = ["nowhere"] }] }] };
        game.Host.World.Add(new SceneObject("data", data));
        List<string> told = [];
        GameDataCheck.validateGameDatas(told.Add);
        Assert.Equal(["未找到人物：nobody", "未找到辅助：none", "未找到地图：nowhere"], told);
    }
}
