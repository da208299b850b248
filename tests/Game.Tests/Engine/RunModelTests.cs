using Yearlight.Data.Fighters;
using Yearlight.Engine.Run;

namespace Yearlight.Engine;

public sealed class RunModelTests : IDisposable
{
    private readonly EngineFixture _engine = new();
    private readonly FightModeData _fight = new();

    public RunModelTests()
    {
        foreach (string id in (string[])["a", "b", "c"])
            _engine.Pack(id, ("definition", $$"""{ "kind": "fighter", "asset": { "heavy": 7, "BaseData": "{{id}}" } }"""));
    }

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void The_order_picked_last_decides_who_comes_in_and_who_is_left()
    {
        FighterGoupVO side = _fight.playerGroup;
        var (a, b, c) = (Definition("a"), Definition("b"), Definition("c"));
        side.SetSelectFighters([a, b, c], null);
        side.SetFighterOrder([c, a, b]);
        side.InitAssetsBySelects();

        side.currentFighter = side.GetNextFighter();
        Assert.Same(c, side.currentFighter!.BaseData);
        FighterAssetParam first = side.currentFighter;
        side.lostCurrentFighter();
        side.currentFighter = side.GetNextFighter();

        Assert.True(side.FighterIsLost(first));
        Assert.Equal(["c", "b"], side.GetOtherFighters().Select(fighter => fighter!.id));

        side.SetSelectFighters([b], null);
        side.InitAssetsBySelects();
        Assert.Equal("b", Assert.Single(side.GetAllFighters()!)!.id);
    }

    [Fact]
    public void A_fighter_without_data_leaves_a_gap_and_one_line()
    {
        _fight.playerGroup.SetSelectFighters([Definition("a"), Definition("nobody")], null);
        _fight.InitAssetsBySelects();

        Assert.Equal(7, _fight.playerGroup.GetFighter(0)!.heavy);
        Assert.Null(_fight.playerGroup.GetFighter(1));
        Assert.Single(_engine.Lines, line => line.Contains("\"nobody\""));
    }

    [Fact]
    public void A_fight_that_is_torn_down_keeps_what_was_chosen()
    {
        FighterBaseParam a = Definition("a");
        _fight.enemyGroup.SetSelectFighters([a], null);
        _fight.InitAssetsBySelects();
        FighterAssetParam asset = _fight.enemyGroup.GetFighter(0)!;
        _fight.globalCustomParam.Set("mood", "calm", isRound: true, isInit: false);

        _fight.OnGameDestroy();
        _fight.OnGameDestroy();

        Assert.Null(asset.BaseData);
        Assert.Null(_fight.enemyGroup.GetFighter(0));
        Assert.Null(_fight.globalCustomParam.Get("mood"));
        Assert.Equal(["a"], _fight.enemyGroup.GetFighterSelectIds());
    }

    [Fact]
    public void The_round_clock_and_the_perfect_rounds_start_again_with_each_game()
    {
        (_fight.gameTimeSec, _fight.missionIndex, _fight.playerGroup.perfectCount) = (99, 2, 1);

        _fight.ResetGame();

        Assert.Equal((0, 2, 0), (_fight.gameTimeSec, _fight.missionIndex, _fight.playerGroup.perfectCount));
    }

    private static FighterBaseParam Definition(string id) => new() { id = id };
}
