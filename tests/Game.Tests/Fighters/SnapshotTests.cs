using Yearlight.Battle;
using Yearlight.Core.Numerics;
using Yearlight.Core.Snapshots;
using Yearlight.Fighters.Combat;
using Yearlight.Fighters.Data;
using Yearlight.Fixtures;

namespace Yearlight.Fighters;

public sealed class SnapshotTests
{
    [Fact]
    public void A_stored_fighter_can_be_restored_again_and_again()
    {
        using var fight = new HeadlessFight();
        fight.Left.Buffs.AddBuff(new FighterBuffVO(BuffType.SPEED, 1.5f, Fix64.Two));
        fight.Hold("J").Run(4);
        BaseFrameSyncData stored = fight.Left.GetBaseFrameSyncData();
        (Fix64 time, Fix64Vector2 place) = (fight.Left.MC!.getCurRenderTime(), fight.Left.GetPos());
        for (int i = 0; i < 2; i++)
        {
            Blow.From(fight.Right).Hits(fight.Left);
            fight.Run(3);
            fight.Left.UpdateWithFrameSyncData(stored);
            Assert.Equal((FighterActionState.ATTACK_1, 1000f, 1.5f), (fight.Left.state.actionState, (float)fight.Left.runData.hp, (float)fight.Left.runData.speedRate));
            Assert.Equal((time, place), (fight.Left.MC.getCurRenderTime(), fight.Left.GetPos()));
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
