using Yearlight.Core.Numerics;
using Yearlight.Engine;
using Yearlight.Engine.Assets;
using Yearlight.Engine.Models;
using Yearlight.Fixtures;

namespace Yearlight.Fighters.Events;

/// <summary>Every attack of every fighter, as the game's own data has it.</summary>
public sealed class ContentMoveTests
{
    private static readonly string[] Grounded = ["J", "S J", "W J", "U", "S U", "W U", "I", "W I", "S I", "D J", "D U"];
    private static readonly string[] Airborne = ["J", "U", "I"];

    [Fact]
    public void Every_attack_strikes_ends_and_leaves_the_fight_running()
    {
        List<string> faults = [];
        foreach (string fighter in Everybody())
        {
            foreach (string keys in Grounded) Try(fighter, keys, jumps: false, faults);
            foreach (string keys in Airborne) Try(fighter, keys, jumps: true, faults);
        }
        Assert.Empty(faults);
    }

    private static List<string> Everybody()
    {
        GameAssets.Install();
        return Bundles.Find("gamedata")!.Get<FighterModel>("FighterModel")!.getAllFighterIds();
    }

    private static void Try(string fighter, string keys, bool jumps, List<string> faults)
    {
        using HeadlessFight fight = ContentFighters.Fight(fighter, "raskel");
        fight.Place(0, 1);
        fight.Left.runData.qi = fight.Left.runData.qiMax;
        if (jumps) fight.Hold("K").Run(3).Hold("").Run(6);
        fight.Hold(keys).Run(4).Hold("");
        for (int frame = 0; frame < 400; frame++)
        {
            fight.Run();
            if (!Rests(fight.Left) || !Rests(fight.Right) || GameUtils.gameTimeScale != Fix64.One) continue;
            if (!jumps && fight.Right.runData.hp == fight.Right.runData.hpMax) faults.Add($"{fighter}, keys {keys}: strikes nothing");
            return;
        }
        faults.Add($"{fighter}{(jumps ? " in the air" : "")}, keys {keys}: stays in {fight.Left.MC?.getCurrentStateName()}, time runs at {GameUtils.gameTimeScale}");
    }

    private static bool Rests(FighterMain fighter) => fighter.MC?.getCurrentStateName() == "idle";
}
