using Yearlight.Core.Numerics;
using Yearlight.Data.Fighters;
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
    private static readonly string[] Struck = ["raskel", "borum", "tikka"];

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

    /// <summary>Whoever has paid for it keeps hold of a heavy enemy, a light one and one between.</summary>
    [Fact]
    public void A_super_move_at_the_end_of_a_chain_lets_nobody_go()
    {
        List<string> faults = [];
        foreach (string fighter in ContentFighters.Everybody)
        {
            foreach (string keys in (string[])["I", "W I", "S I"])
            {
                Dictionary<string, float> damage = Struck.ToDictionary(static enemy => enemy, enemy => EndChain(fighter, enemy, keys));
                faults.AddRange(damage.Where(hit => hit.Value < 0.75f * damage.Values.Max()).Select(hit => $"{fighter}, keys {keys}: only {hit.Value} of {hit.Key}"));
            }
        }
        Assert.Empty(faults);
    }

    /// <summary>Also the small one who runs into it bent low.</summary>
    [Fact]
    public void A_throw_grips_everybody_but_who_dashes_away_in_time()
    {
        List<string> faults = [];
        foreach (string fighter in ContentFighters.Everybody)
        {
            foreach (string enemy in Struck)
            {
                if (!Grips(fighter, enemy, "") || !Grips(fighter, enemy, "A")) faults.Add($"{fighter} misses {enemy}");
                if (Grips(fighter, enemy, "D L")) faults.Add($"{fighter} holds {enemy} who is gone");
            }
        }
        Assert.Empty(faults);
    }

    private static bool Grips(string fighter, string enemy, string keys)
    {
        using HeadlessFight fight = ContentFighters.Fight(fighter, enemy);
        fight.Place(0, 0.9f);
        if (keys == "A") fight.HoldRight(keys).Run(3);
        fight.Hold("D J").RunUntil(() => fight.Left.state.actionState == FighterActionState.CATCH_ING);
        fight.Hold("").HoldRight(keys).RunUntil(() => Rests(fight.Left));
        return fight.Right.runData.hp < fight.Right.runData.hpMax - Fix64.Twenty;      // the grip alone takes less
    }

    /// <summary>What the super move takes after three blows.</summary>
    private static float EndChain(string fighter, string enemy, string keys)
    {
        using HeadlessFight fight = ContentFighters.Fight(fighter, enemy);
        fight.Place(0, 1.3f);
        fight.Left.runData.qi = fight.Left.runData.qiMax;
        fight.Hold("J").RunUntil(() => fight.Left.MC?.getCurrentStateName() == "K3A");
        fight.Hold(keys).RunUntil(() => fight.Left.state.BishaIng());
        Fix64 life = fight.Right.runData.hp;
        fight.Hold("").RunUntil(() => Rests(fight.Left));
        return (float)(life - fight.Right.runData.hp);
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
