using Yearlight.ContentBuilder.Fights;
using Yearlight.ContentBuilder.Figures;

namespace Yearlight.ContentBuilder;

public class ClipAreasTests
{
    private static readonly FighterLibrary Fighters = new(ContentFolder.Fighters);

    private static ClipAreas Areas(params (int From, int To)[] hits)
    {
        var move = Fighters.Moves("raskel").Move("K1A") with { Name = "test" };
        move.Hits.Clear();
        foreach (var (from, to) in hits) move.Hits.Add(new(from, to, "blade", .08f));
        return new(Fighters.Fighter("raskel"), move);
    }

    [Fact]
    public void A_short_strike_lasts_long_enough_to_be_met_by_two_steps_of_the_fight()
    {
        var strike = Assert.Single(Areas((4, 4)).Strikes);

        Assert.Equal((4, 7), (strike.From, strike.To));
    }

    [Fact]
    public void Strikes_without_a_pause_keep_the_area_on_so_that_the_hit_stays_armed()
    {
        var area = Areas((3, 6), (7, 9)).ToJson()["frameAreas"]!.AsArray().Single(a => (string)a!["areaName"]! == "hitArea")!;

        Assert.Equal(2, area["enableList"]!.AsArray().Count);
        Assert.Equal(10 / 30f, (float)Assert.Single(area["disableTimeList"]!.AsArray())!);
    }

    [Fact]
    public void The_body_that_can_be_hit_crouches_with_the_figure()
    {
        var (figure, moves) = (Fighters.Fighter("raskel"), Fighters.Moves("raskel"));
        var standing = new ClipAreas(figure, moves.Move("idle")).Bodies[0].Box;

        var lowest = new ClipAreas(figure, moves.Move("KJ1A")).Bodies.MinBy(b => b.Box.Top).Box;

        Assert.True(lowest.Top < standing.Top * .8f, $"{lowest.Top} against {standing.Top}");
    }

    [Fact]
    public void Who_tumbles_through_the_air_is_struck_as_one_body()
    {
        var flight = new ClipAreas(Fighters.Fighter("raskel"), Fighters.Moves("raskel").Move("hurt_fly"));

        Assert.DoesNotContain(flight.Bodies, body => body.Frame is > 0 and <= 18);
    }
}
