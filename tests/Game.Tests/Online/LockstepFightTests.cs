using Yearlight.Tests.Online.Machines;

namespace Yearlight.Tests.Online;

/// <summary>Whole fights between two machines.</summary>
public sealed class LockstepFightTests(Xunit.Abstractions.ITestOutputHelper output)
{
    [Theory]
    [InlineData(60, 144, "raskel", "sellum", 1, false)]                         // the time decides
    [InlineData(60, 25, "sellum", "raskel", 0.25, false)]                       // knock-outs
    [InlineData(30, 60, "sellum,raskel", "raskel,sellum", 0.4, true)]           // the guest looks and listens
    public void Two_machines_compute_the_same_fight_over_a_bad_connection(
        double hostRate, double guestRate, string left, string right, float lifeRate, bool isGuestWatched)
    {
        using TwoMachines machines = new(hostRate, guestRate, isGuestWatched) { Delay = 0.04, Jitter = 0.05, Loss = 0.05 };
        machines.Fight(left, right, roundTime: 20, lifeRate);
        machines.Run(until: () => machines.IsBothIn("OLScene"), atMost: 400);
        output.WriteLine($"{machines.EqualFrames} frames in {machines.Rounds} rounds, {machines.Now:0} s, {machines.Host.Result} {machines.Guest.Result}");

        Assert.True(machines.IsBothIn("OLScene"), $"{machines.Host.Scene}, {machines.Guest.Scene}");
        Assert.True(machines.Difference == null, machines.Difference);
        Assert.Equal(0, machines.LoneFrames);
        Assert.InRange(machines.Rounds, 2, 5);
        Assert.True(machines.Host.IsWinner ^ machines.Guest.IsWinner);
    }
}
