using Yearlight.ContentBuilder.Checks;
using Yearlight.ContentBuilder.Figures;

namespace Yearlight.ContentBuilder;

public class FighterCheckTests
{
    private const string Strike = """ "4": { "hitList": [{ "hitType": "Punch", "power": 20 }] } """;

    [Fact]
    public void The_games_own_fighters_have_no_problems()
    {
        Assert.Empty(FightDataSet.Read(new FighterLibrary(ContentFolder.Fighters)).Problems.Select(p => p.ToString()));
    }

    [Fact]
    public void Sound_data_passes()
    {
        Assert.Empty(SmallFighter.Problems($$"""{ "clips": { "K1A": { {{Strike}} }, "K2A": { {{Strike}} } } }"""));
    }

    [Theory]
    [InlineData(""" "2": { "hitList": [{ "power": 20 }] }, """ + Strike, "armed while no hit box is on")]
    [InlineData(""" "5": { "moveList": [{}] } """, "no hit is armed")]
    [InlineData(Strike + """, "0": { "effectList": [{ "bisha": "Super" }] } """, "nothing in this clip lets it go on")]
    [InlineData(Strike + """, "0": { "effectList": [{ "bisha": "Super" }] }, "9": { "effectList": [{ "bisha": "Finish" }] } """, "frozen time deals no hits")]
    [InlineData(Strike + """, "30": { "moveList": [{}] } """, "frame 30 lies outside the clip")]
    [InlineData(Strike + """, "8": { "actionList": [{ "contActions": [{ "type": "Attack", "actionParam": { "action": "K9A" } }] }] } """, "no clip 'K9A'")]
    [InlineData(Strike + """, "8": { "moveList": [{ "move": [30, 0] }] } """, "many times the fighter's speed")]
    [InlineData(Strike + """, "8": { "actionList": [{ "allowDash": true }] }, "9": { "actionList": [{ "allowJump": true }] } """, "forbids it again")]
    [InlineData(Strike + """, "8": { "audioList": [{ "sound": { "audio": "boom" } }] } """, "no sound 'boom'")]
    [InlineData(Strike + """, "8": { "moveList": [{ "dampping": [1, 0] }] } """, "is 'damping' meant?")]
    [InlineData(""" "4": { "hitList": [{ "hitType": "Punch", "power": 20, "slowDown": 0.4 }] } """, "Add CustomEffect")]
    [InlineData(Strike + """, "8": { "hitList": [{ "hitType": "Punsh" }] } """, "hitType is Punsh")]
    public void A_fault_is_refused_with_its_mend(string frames, string expected)
    {
        string[] problems = SmallFighter.Problems($$"""{ "clips": { "K1A": { {{frames}} }, "K2A": { {{Strike}} } } }""");

        Assert.Contains(problems, p => p.Contains(expected, StringComparison.Ordinal) && p.StartsWith("content/fighters/small/", StringComparison.Ordinal));
    }

    [Fact]
    public void Groups_that_run_each_other_without_end_are_refused()
    {
        string[] problems = SmallFighter.Problems($$"""
            { "clips": { "K1A": { {{Strike}}, "8": "a" }, "K2A": { {{Strike}} } },
              "groups": { "a": { "seniorList": [{ "eventParamGroups": [{ "id": "b" }] }] },
                          "b": { "seniorList": [{ "eventParamGroups": [{ "id": "a" }] }] } } }
            """);

        Assert.Contains(problems, p => p.Contains("runs itself", StringComparison.Ordinal));
    }
}
