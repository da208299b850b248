namespace Yearlight.ContentBuilder;

public class EventScriptTests
{
    [Fact]
    public void A_group_lays_its_own_fields_over_the_pattern_that_it_uses()
    {
        var data = SmallFighter.With("""
            { "clips": { "K1A": { "4": { "use": "strong", "hitList": [{ "power": 60 }], "moveList": [{ "stopMove": true }] } } },
              "groups": { "strong": { "use": "light", "hitList": [{ "hitType": "PunchHeavy" }] } } }
            """, """{ "light": { "hitList": [{ "hitType": "Punch", "power": 20, "hitVector": [2, 0] }] } }""");

        var events = data.Script.Groups["K1A@4"]["paramList"]!;

        Assert.Equal("""{"hitType":"PunchHeavy","power":60,"hitVector":[2,0]}""", events["hitList"]![0]!.ToJsonString());
        Assert.True((bool)events["moveList"]![0]!["stopMove"]!);
    }

    [Fact]
    public void Markers_name_groups_in_the_order_written_and_shared_groups_are_stored_once()
    {
        var data = SmallFighter.With("""
            { "clips": { "K1A": { "0": ["step", { "moveList": [{}] }] }, "K2A": { "0": "step" } },
              "groups": { "step": { "moveList": [{ "move": [1, 0] }] }, "idle": { "moveList": [{}] } } }
            """);

        Assert.Equal(["K1A 0 step", "K1A 0 K1A@0.2", "K2A 0 step"], data.Script.Markers.Select(m => $"{m.Clip} {m.Frame} {m.Name}"));
        Assert.Equal(["step", "K1A@0.2"], data.Script.Groups.Keys);
    }

    [Fact]
    public void Frames_can_follow_the_drawn_move()
    {
        var data = SmallFighter.With("""{ "clips": { "K1A": { "strike": "a", "strike+3": "a", "end-1": "a" } }, "groups": { "a": { "moveList": [{}] } } }""");

        Assert.Equal([4, 7, 19], data.Script.Markers.Select(m => m.Frame));
    }

    [Theory]
    [InlineData("""{ "clips": { "K1A": { "4": "strike" } } }""", "no group 'strike'")]
    [InlineData("""{ "clips": { "K1A": { "x": "strike" } } }""", "'x' is no frame")]
    [InlineData("""{ "clips": { "K1A": { "strike2": "strike" } } }""", "strikes 1 times")]
    [InlineData("""{ "clips": { "K1A": { "4": { "hits": [] } } } }""", "'hits' is no list of events")]
    [InlineData("""{ "lke": "raskel" }""", "lke: there is no such part")]
    [InlineData("""{ "clips": { "K1A": { "4": "a" } }, "groups": { "a": { "use": "b" }, "b": { "use": "a" } } }""", "uses itself")]
    public void What_cannot_be_read_names_the_file_and_the_place(string events, string expected)
    {
        var error = Assert.Throws<InvalidDataException>(() => SmallFighter.With(events));

        Assert.StartsWith("fighters/small/events.json: ", error.Message);
        Assert.Contains(expected, error.Message);
    }

    [Fact]
    public void A_condition_that_names_no_gauge_does_not_ask_for_an_empty_one()
    {
        var data = SmallFighter.With("""
            { "clips": { "K1A": { "4": { "moveList": [{}], "conditionParamList": { "stateList": [{ "qiRange": [0, 50] }] } } } } }
            """);

        var condition = data.Script.Groups["K1A@4"]["conditionParamList"]!["stateList"]![0]!;

        Assert.Equal("[-1,-1]", condition["hpRange"]!.ToJsonString());
        Assert.Equal("[0,50]", condition["qiRange"]!.ToJsonString());
    }
}
