using Yearlight.Battle;
using Yearlight.Core.Numerics;
using Yearlight.Core.Snapshots;
using Yearlight.Data.Fighters;
using Yearlight.Fighters.Combat;
using Yearlight.Fixtures;

namespace Yearlight.Fighters;

public sealed class SnapshotTests
{
    /// <summary>What a stored fighter leaves to the running fight: its way, the hurt that it suffers, who may hit it, how long it stands about.</summary>
    private static readonly string[] LeftOut = ["_moveCtrl", "_ctrls[7]", "_allowBeHitType", "_idleStay"];

    [Fact]
    public void A_stored_fighter_can_be_restored_again_and_again()
    {
        using var fight = new HeadlessFight();
        fight.Left.Buffs.AddBuff(new FighterBuffVO(BuffType.SPEED, 1.5f, Fix64.Two));
        fight.Hold("J").Run(4);
        BaseFrameSyncData stored = fight.Left.GetBaseFrameSyncData();
        string[] before = ValuesOf(fight.Left);
        for (int i = 0; i < 2; i++)
        {
            fight.Left.runData.MaxQi();
            fight.Hold("I").Run(3);
            Blow.From(fight.Right).Hits(fight.Left);
            fight.Run(12);
            fight.Left.UpdateWithFrameSyncData(stored);
            Assert.Equal(before, ValuesOf(fight.Left));      // the first line that differs names the forgotten field
        }
        fight.Hold("").RunUntil(() => fight.Left.state.actionState == FighterActionState.NORNAL, atMost: 16);
    }

    [Fact]
    public void The_same_keys_make_the_same_fight()
    {
        string[] keys = ["D", "D J", "J", "K", "J", "L", "S", "S J", "W J", "U", "A K", "", "S L", "W U", "O"];
        List<string> one = Play(keys), other = Play(keys);
        for (int frame = 0; frame < one.Count; frame++)
            Assert.Equal(one[frame].Split('\n'), other[frame].Split('\n'));      // the first line that differs names the culprit
        Assert.NotEqual(one[^1], Play(["D"])[^1]);
    }

    private static string[] ValuesOf(FighterMain fighter)
    {
        string place = $"{GameCtrl.I.spritesCtrl.GetGameSprites().IndexOf(fighter)}:";
        return [.. FrameText.Of(GameCtrl.I).Split('\n').Where(line => line.StartsWith(place, StringComparison.Ordinal) && !LeftOut.Any(line.Contains))];
    }

    private static List<string> Play(string[] keys)
    {
        using var fight = new HeadlessFight();
        List<string> seen = [];
        for (int i = 0; i < 400; i++)
        {
            fight.Hold(keys[i / 7 % keys.Length]).HoldRight(keys[i / 5 * 4 % keys.Length]).Run();
            if (i % 40 == 0) Blow.From(fight.Left).Hits(fight.Right);
            if (i % 10 == 0) seen.Add(FrameText.Of(GameCtrl.I));
        }
        return seen;
    }
}
