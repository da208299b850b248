using Yearlight.Core.Numerics;

namespace Yearlight.Engine;

public sealed class GameUtilsTests : IDisposable
{
    private readonly List<string> _calls = [];

    public GameUtilsTests() => GameUtils.Reset();

    public void Dispose() => GameUtils.Reset();

    [Theory]
    [InlineData(0, 1)]
    [InlineData(0.033f, 2)]
    [InlineData(0.1f, 5)]
    [InlineData(1, 32)]
    public void A_delayed_call_comes_one_frame_after_its_time_ran_out(float seconds, int frame)
    {
        GameUtils.delayCall(() => _calls.Add("now"), seconds);

        Render(frame - 1);
        Assert.Empty(_calls);
        Render(1);
        Assert.Single(_calls);
    }

    [Fact]
    public void A_freeze_holds_calls_back_unless_they_ignore_it()
    {
        GameUtils.gameTimeScale = Fix64.Zero;
        GameUtils.delayCall(() => _calls.Add("frozen"), 0.1f);
        GameUtils.delayCall(() => _calls.Add("free"), 0.1f, ignoreTimeScale: true);

        Render(5);
        Assert.Equal(["free"], _calls);
        GameUtils.gameTimeScale = Fix64.One;
        Render(5);
        Assert.Equal(["free", "frozen"], _calls);
    }

    [Fact]
    public void A_call_that_fails_comes_once_and_keeps_nobody_from_coming()
    {
        GameUtils.delayCall(() => throw new InvalidOperationException(), 0);
        GameUtils.delayCall(() => GameUtils.delayCall(() => _calls.Add("later"), 0), 0);

        Render(1);
        Assert.Empty(_calls);
        Render(2);
        Assert.Equal(["later"], _calls);
    }

    [Fact]
    public void A_fight_that_ends_in_a_call_takes_the_others_with_it()
    {
        GameUtils.delayCall(GameUtils.Reset, 0);
        GameUtils.delayCall(() => _calls.Add("old fight"), 0);

        Render(3);

        Assert.Empty(_calls);
    }

    [Fact]
    public void Who_is_locked_moves_through_a_freeze_but_not_through_a_pause()
    {
        var (performer, helper, other) = (new StillSprite(), new StillSprite(), new StillSprite());
        GameUtils.lockGameObjectTimeScale(performer, Fix64.One);
        GameUtils.lockGameObjectByOwner(helper, performer);
        GameUtils.gameTimeScale = Fix64.Zero;

        Assert.Equal(141733920, GameUtils.getFixedGameDeltaTime(performer).RawValue);
        Assert.Equal(GameUtils.fixDeltaTime, GameUtils.getFixedGameDeltaTime(helper));
        Assert.Equal(Fix64.Zero, GameUtils.getFixedGameDeltaTime(other));

        GameUtils.fixTimeScale = Fix64.Zero;
        Assert.Equal(Fix64.Zero, GameUtils.getFixedGameDeltaTime(performer));
    }

    [Fact]
    public void A_logic_frame_with_waiting_calls_makes_no_garbage()
    {
        var sprite = new StillSprite();
        GameUtils.DelayCallHandler call = static () => { };
        Frame();

        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++) Frame();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());

        void Frame()
        {
            GameUtils.delayCall(call, 0.01f);
            GameUtils.lockGameObjectTimeScale(sprite, Fix64.Half);
            GameUtils.getFixedGameDeltaTime(sprite);
            GameUtils.unLockGameObjectTimeScale(sprite);
            GameUtils.Render();
        }
    }

    [Fact]
    public void Ids_have_the_length_asked_for()
    {
        Assert.Matches("^[a-zA-Z0-9]{8}$", GameUtils.genUUID(8));
        Assert.Equal(100, GameUtils.genUUID(100).Length);
        Assert.Equal("", GameUtils.genUUID(-1));
    }

    private static void Render(int frames)
    {
        for (int i = 0; i < frames; i++) GameUtils.Render();
    }
}
