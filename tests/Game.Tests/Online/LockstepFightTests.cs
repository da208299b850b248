using Yearlight.Engine.Run;
using Yearlight.Online.Machines;

namespace Yearlight.Online;

/// <summary>Whole fights between two machines.</summary>
public sealed class LockstepFightTests(ITestOutputHelper output)
{
    [Theory]
    [InlineData(60, 144, "raskel", "sellum", 1, false)]                         // the time decides
    [InlineData(60, 25, "sellum", "raskel", 0.25, false)]                       // knock-outs
    [InlineData(30, 60, "sellum,raskel", "raskel,sellum", 0.4, true)]           // the guest looks and listens
    [InlineData(60, 144, "raskel-storm,raskel", "sellum,raskel-storm", 0.25, false)]    // whom his own stance costs life
    public void Two_machines_compute_the_same_fight_over_a_bad_connection(
        double hostRate, double guestRate, string left, string right, float lifeRate, bool isGuestWatched)
    {
        using TwoMachines machines = new(hostRate, guestRate, isGuestWatched) { Delay = 0.04, Jitter = 0.05, Loss = 0.05 };
        machines.Fight(left, right, roundTime: 12, lifeRate);
        machines.Run(until: () => machines.IsBothIn(SceneNames.Online), atMost: 400);
        output.WriteLine($"{machines.EqualFrames} frames in {machines.Rounds} rounds, {machines.Now:0} s, {machines.Host.Result} {machines.Guest.Result}");

        Assert.True(machines.IsBothIn(SceneNames.Online), $"{machines.Host.Scene}, {machines.Guest.Scene}");
        Assert.True(machines.Difference == null, machines.Difference);
        Assert.Equal(0, machines.LoneFrames);
        Assert.InRange(machines.Rounds, 2, 5);
        Assert.True(machines.Host.IsWinner ^ machines.Guest.IsWinner);
        Assert.StartsWith((string)machines.Host.OwnFighters, left);
        Assert.StartsWith((string)machines.Guest.OwnFighters, right);
    }

    [Theory]
    [InlineData(4, 20)]             // the connection lives on
    [InlineData(12.5, 20)]          // it breaks, and the guest comes back in time
    [InlineData(12.5, 8)]           // the host has ended the round meanwhile: the guest fights what he has missed, because it counts in the next one
    public void A_fight_goes_on_when_the_cable_is_back(double seconds, int roundTime)
    {
        using TwoMachines machines = Begin(roundTime);
        machines.IsCut = true;
        machines.Run(seconds);
        machines.IsCut = false;
        machines.Run(until: () => machines.Rounds == 2, atMost: 100);
        machines.Run(5);

        Assert.True(machines.Difference == null, machines.Difference);
        Assert.Equal(2, machines.Rounds);
        Assert.InRange(machines.LoneFrames, 0, 20);                         // some are always on their way
    }

    [Fact]
    public void Whoever_loses_the_line_as_a_round_begins_fights_it_when_he_is_back()
    {
        using TwoMachines machines = new() { Delay = 0.3 };
        machines.Fight("raskel", "sellum", roundTime: 5);
        foreach (string step in new[] { "ROUND_FIN", "ROUND_START" }) machines.Run(until: () => machines.Guest.Step == step, atMost: 60);
        machines.IsCut = true;                                              // the host hears that he is ready, and begins
        machines.Run(12.5);
        machines.IsCut = false;
        machines.Run(until: () => machines.IsBothIn(SceneNames.Online), atMost: 200);

        Assert.True(machines.Difference == null, machines.Difference);
        Assert.Equal((true, 0), (machines.Rounds > 1, machines.LoneFrames));
    }

    [Fact]
    public void Players_leave_the_room_to_choose_and_are_back_when_both_know_the_choice()
    {
        using TwoMachines machines = new() { Delay = 0.05 };
        machines.MeetInRoom();
        machines.Guest.Choose("sellum", "dub");
        machines.Host.Choose("raskel", "solvei");
        machines.Run(2);
        Assert.True(machines.IsBothIn(SceneNames.Online));
        Assert.Equal(("raskel / solvei - sellum / dub", "raskel / solvei - sellum / dub"), ((string)machines.Host.Picks, (string)machines.Guest.Picks));
        Assert.Equal(2, machines.Host.Players);
    }

    [Fact]
    public void Whoever_leaves_a_fight_sends_the_other_back_to_the_room()
    {
        using TwoMachines machines = Begin();
        machines.Guest.GoToMenu();
        machines.Run(3);
        Assert.Equal((SceneNames.Online, SceneNames.Menu, 1), ((string)machines.Host.Scene, (string)machines.Guest.Scene, (int)machines.Host.Players));
    }

    [Theory]
    [InlineData("sellum", "raskel", false)]
    [InlineData("sellum,raskel", "raskel,sellum", false)]
    [InlineData("raskel", "sellum", true)]                                      // and closes the room
    public void A_loser_who_leaves_at_once_takes_nobodys_win_with_him(string left, string right, bool isHost)
    {
        using TwoMachines machines = new();
        (dynamic winner, dynamic loser) = isHost ? (machines.Guest, machines.Host) : (machines.Host, machines.Guest);
        machines.Fight(left, right, roundTime: 12, lifeRate: 0.25f);
        machines.Run(until: () => winner.IsDecided, atMost: 400);
        loser.GoToMenu();
        machines.Run(3);
        output.WriteLine((string)winner.Result);
        Assert.Equal((isHost ? SceneNames.Menu : SceneNames.Online, 1), ((string)winner.Scene, (int)winner.Wins));
    }

    [Fact]
    public void Whoever_waits_for_the_other_can_ask_to_leave()
    {
        using TwoMachines machines = new(isGuestWatched: true);
        machines.Fight("raskel", "sellum");
        machines.Guest.PressPause();
        machines.Run(0.1);
        Assert.Equal((0, true), (machines.EqualFrames, (bool)machines.Guest.IsAsked));
    }

    [Fact]
    public void A_pad_that_is_plugged_in_during_a_fight_works_at_once()
    {
        using TwoMachines machines = new(isGuestWatched: true);
        machines.Fight("raskel", "sellum");
        machines.Run(until: () => machines.EqualFrames > 50, atMost: 60);
        machines.Guest.PressPauseOnNewPad();
        machines.Run(0.2);
        Assert.True(machines.Guest.IsAsked);
    }

    [Fact]
    public void A_machine_that_stands_still_is_given_up_and_finds_its_way_to_the_menu()
    {
        using TwoMachines machines = Begin();
        machines.Frozen = machines.Guest;
        machines.Run(10);
        Assert.Equal(SceneNames.Fight, machines.Host.Scene);
        machines.Run(8);
        Assert.Equal(SceneNames.Online, machines.Host.Scene);
        machines.Frozen = null;
        machines.Run(until: () => machines.Guest.Scene == SceneNames.Menu, atMost: 200);
        Assert.Equal(SceneNames.Menu, machines.Guest.Scene);
    }

    [Fact]
    public void Whoever_has_lost_his_host_is_in_the_menu_at_once()
    {
        using TwoMachines machines = Begin();
        machines.Host.GoToMenu();
        machines.Run(3);
        Assert.Equal(SceneNames.Menu, machines.Guest.Scene);
    }

    private static TwoMachines Begin(int roundTime = 20)
    {
        TwoMachines machines = new() { Delay = 0.03, Jitter = 0.02, Loss = 0.02 };
        machines.Fight("raskel", "sellum", roundTime, lifeRate: 1);
        machines.Run(until: () => machines.EqualFrames > 100, atMost: 60);
        Assert.True(machines.EqualFrames > 100);
        return machines;
    }
}
