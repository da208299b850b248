using Yearlight.Core.Numerics;
using Yearlight.Fixtures;
using Yearlight.Modes.Sequences;

namespace Yearlight.Modes;

public sealed class RoundRuleTests
{
    [Fact]
    public void The_second_that_reaches_zero_is_still_played()
    {
        List<string> calls = [];
        RoundClock clock = null!;
        clock = new RoundClock(() => calls.Add($"{clock.Seconds}"), () => calls.Add("over"));
        clock.Set(3);
        for (int i = 0; i < 8; i++) clock.Advance(0.5f);
        Assert.Equal(["2", "1", "0", "over"], calls);

        clock.Set(0);
        clock.Advance(1);
        Assert.True(clock.IsUnlimited);
        Assert.Equal("0", calls[^1]);
    }

    [Theory]
    [InlineData(-11.3f, -1, -11.05f)]        // moves outwards: back to the limit
    [InlineData(-11.3f, 1, -11.3f)]
    [InlineData(-10f, -1, -10f)]
    public void Who_moves_outwards_at_the_limit_stays_there(float x, int push, float expected)
    {
        using HeadlessFight fight = new();
        fight.Place(x, 11);
        fight.Left.tr.AddForce(new Fix64Vector2(new Fix64(push), Fix64.Zero));
        DistanceLimit.LimitX([fight.Left, fight.Right]);
        Assert.Equal(expected, (float)fight.Left.GetPos().X, 0.12f);
        Assert.Equal(expected == x, fight.Left.tr.Force.X != Fix64.Zero);
    }

    [Fact]
    public void A_sequence_fetches_waits_and_runs_in_frames_of_their_own()
    {
        Steps steps = new();
        List<int> seen = [];
        while (!steps.render()) seen.Add(steps.Calls);
        // fetch, first run (waits 0.05 s: two frames), fetch, second run twice
        Assert.Equal([0, 1, 1, 1, 1, 2, 3], seen);
    }

    private sealed class Steps : StepSequence
    {
        public Steps() => SetSteps(First, () => ++Calls == 3);

        public int Calls { get; private set; }

        private bool First()
        {
            Calls++;
            _delay = 0.05f;
            return true;
        }
    }
}
