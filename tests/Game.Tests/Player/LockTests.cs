using Yearlight.Data.Fighters;
using Yearlight.Data.Player;
using Yearlight.Engine;
using Yearlight.Engine.Run;
using Yearlight.Platform;
using Yearlight.Platform.Input;
using Yearlight.Player.Ads;
using Yearlight.Player.Locks;
using static Yearlight.Data.Fighters.FighterSelectConst;

namespace Yearlight.Player;

public sealed class LockTests : IDisposable
{
    private readonly PlayerFixture _fixture = new();
    private readonly List<FighterSelectResult> _answers = [];

    public LockTests()
    {
        _fixture.Data.fighterModel._fighterParams = [.. ((string[])["raskel", "sellum", "borum"]).Select(id => new FighterBaseParam { id = id })];
        _fixture.Data.lockFighterSetting.lockFighters = [Row("sellum", 10, 500), Row("borum", 0, 300)];
        GameRunModel.I.gameMode = GameConst.GameMode.SINGLE_VS_OL;
    }

    private static LockFighterService Locks => LockFighterService.I;

    [Theory]
    [InlineData("raskel", 0, false)]
    [InlineData("sellum", 0, true)]
    [InlineData("sellum", 20_000, false)]
    [InlineData("borum", 20_000, true)]
    public void A_lock_opens_with_the_level_or_never(string id, long exp, bool locked)
    {
        _fixture.Player.exp = exp;
        Assert.Equal(locked, Locks.IsFighterLock(id, FighterType.FIGHTER, includeTemp: true));
        GameRunModel.I.gameMode = GameConst.GameMode.SINGLE_VS_CPU;
        Assert.False(Locks.IsFighterLock(id, FighterType.FIGHTER, includeTemp: true));
    }

    [Fact]
    public void A_ticket_opens_somebody_for_one_fight_and_a_video_does_when_there_is_none()
    {
        GameHost.I.Provide<IRewardVideos>(new ScriptedVideos(true));
        _fixture.Player.tryTicket = 1;
        Locks.TryFighter(Row("borum", 0, 300), FighterType.FIGHTER, _answers.Add);
        Locks.TryFighter(Row("sellum", 10, 500), FighterType.FIGHTER, _answers.Add);

        Assert.Equal([new(true, true), new(true, true)], _answers);
        Assert.Equal(0, _fixture.Player.tryTicket);
        Assert.False(Locks.IsFighterLock("borum", FighterType.FIGHTER, includeTemp: true));
        Assert.True(Locks.IsFighterLock("borum", FighterType.FIGHTER, includeTemp: false));
        Locks.Reset();
        Assert.True(Locks.IsFighterLock("borum", FighterType.FIGHTER, includeTemp: true));
    }

    [Fact]
    public void Somebody_bought_is_paid_once_and_open_for_good()
    {
        List<bool> bought = [];
        _fixture.Player.ghost = 299;
        Locks.BuyFighter(Row("borum", 0, 300), FighterType.FIGHTER, bought.Add);
        _fixture.Kit.Wait();
        _fixture.Kit.Press(Key.J);
        _fixture.Kit.Wait();
        _fixture.Player.ghost = 700;
        Locks.BuyFighter(Row("borum", 0, 300), FighterType.FIGHTER, bought.Add);
        Locks.BuyFighter(Row("borum", 0, 300), FighterType.FIGHTER, bought.Add);
        Locks.BuyFighter(Row("nobody", 0, 0), FighterType.FIGHTER, bought.Add);
        _fixture.Kit.Wait();
        _fixture.Kit.Press(Key.J);
        _fixture.Kit.Wait();

        Assert.Equal([false, true], bought);
        Assert.Equal(400, _fixture.Player.ghost);
        Assert.False(Locks.IsFighterLock("borum", FighterType.FIGHTER, includeTemp: false));
    }

    [Fact]
    public void Who_is_not_for_sale_can_only_be_tried_or_left()
    {
        _fixture.Data.lockFighterSetting.lockFighters = [Row("borum", 0, 0)];
        _fixture.Player.ghost = 100;
        Locks.TryUnlockFighter("borum", FighterType.FIGHTER, _answers.Add);
        _fixture.Kit.Wait();
        _fixture.Kit.Press(Key.J);              // leaves him
        _fixture.Kit.Wait();
        Locks.TryUnlockFighter("borum", FighterType.FIGHTER, _answers.Add);
        _fixture.Kit.Wait();
        _fixture.Player.tryTicket = 1;
        _fixture.Kit.Press(Key.D);
        _fixture.Kit.Press(Key.J);
        _fixture.Kit.Wait();
        Assert.Equal([new(false, false), new(true, true)], _answers);
        Assert.Equal(100, _fixture.Player.ghost);
        Assert.False(_fixture.Kit.Dialogs.IsShowingDialog());
    }

    [Fact]
    public void A_draw_gives_different_fighters_or_all_there_are()
    {
        LockFighterSetting setting = new() { lockFighters = [.. Enumerable.Range(0, 10).Select(i => Row("f" + i, 0, i * 100))] };
        Assert.Equal(5, setting.GetRandomLockFighters(FighterType.FIGHTER, 5).Distinct().Count());
        Assert.True(Enumerable.Range(0, 20).Select(_ => string.Join(' ', setting.GetRandomLockFighters(FighterType.FIGHTER, 10))).Distinct().Count() > 1);
        Assert.Equal(10, setting.GetRandomLockFighters(FighterType.FIGHTER, 12).Distinct().Count());
        Assert.Empty(setting.GetRandomLockFighters(FighterType.FUZHU, 5));
        Assert.Equal(["raskel"], Locks.getAllNoLockFighters(FighterType.FIGHTER));
    }

    public void Dispose() => _fixture.Dispose();

    private static LockFighterVO Row(string id, int level, int ghost) => new() { fighterId = id, unLockLv = level, unLockGhost = ghost };
}
