using Yearlight.Benchmarks.Online;

namespace Yearlight.Benchmarks.Proof;

public sealed class SameFightTests
{
    [Theory]
    [InlineData(4)]
    [InlineData(9)]
    public async Task Two_machines_compute_the_same_fight_however_they_show_it(int seed)
    {
        string fight = $"--seed {seed} --frames 2000";
        Machine unseen = new(fight, "en_GB");
        Machine[] others =
        [
            new($"{fight} --display 30 --effects VERY_LOW --commas", "de_DE"),
            new($"{fight} --display 144 --effects BEST --late", "zh_CN"),
        ];
        Task<string>[] fights = [.. others.Select(machine => machine.Fight())];
        string expected = await unseen.Fight();
        for (int i = 0; i < others.Length; i++)
            if (await fights[i] != expected) Assert.Fail(await unseen.FirstDifference(others[i]));
    }

    [Fact]
    public void Two_machines_fight_the_same_match_over_a_line_that_loses_a_quarter()
    {
        OnlineProof proof = OnlineProof.Run(new OnlineOptions { Speed = 2 }, static _ => { });
        Assert.Empty(proof.Faults);
        Assert.True(proof is { Rounds: >= 2, EqualFrames: > 200 }, $"{proof.Rounds} rounds, {proof.EqualFrames} equal frames");
    }

    [Theory]
    [InlineData(6, false)]
    [InlineData(6, true)]
    public void A_running_fight_makes_no_garbage(int seed, bool isComputers)
    {
        FightOptions fight = new() { Seed = seed, Frames = 4000, Ai = isComputers };
        FightCost.Measure(fight);
        // The fight makes the same garbage each time; what else runs in the process now and then makes some once.
        Assert.Contains(Enumerable.Range(0, 3).Select(_ => FightCost.Measure(fight).Bytes), static bytes => bytes == 0);
    }

    [Fact]
    public void Computer_opponents_fight_whole_matches_without_an_error() => Assert.Empty(Soak.Run(matches: 4, seed: 3, tell: _ => { }));
}
