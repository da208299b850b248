using Yearlight.App.Kit;
using Yearlight.App.Startup;
using Yearlight.Data.Fighters;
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

    [Fact]
    public void Whose_file_is_missing_is_named_once_and_nobody_can_choose_him_or_his_forms()
    {
        using HeadlessGame game = new();
        FighterBaseParam one = new() { id = "one", moreStates = [new("angry", "other-form"), new("calm", "one-form")] };
        GlobalModel data = new()
        {
            fighterModel = new() { _fighterParams = [one, new() { id = "one-form" }, new() { id = "other", fighterName = "甲" }, new() { id = "other-form", fighterName = "乙" }] },
            mapModel = new() { _maps = [new() { id = "yard" }, new() { id = "other-yard", mapName = "丙" }] },
        };
        game.Host.World.Add(new SceneObject("data", data));
        static bool IsBroken(string id) => id.StartsWith("other", StringComparison.Ordinal);
        Assert.StartsWith("甲、乙、丙的文件", MissingContent.LeaveOut(IsBroken));
        Assert.Null(MissingContent.LeaveOut(IsBroken));
        Assert.Equal(["one", "one-form"], data.fighterModel.getAllFighterIds());
        Assert.Equal("one-form", one.moreStates.Single().fighterId);
        Assert.False(data.mapModel.IsExistMap("other-yard"));
    }
}
