using System.IO.Compression;
using Yearlight.Battle;
using Yearlight.Core.Numerics;
using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Engine.Assets;
using Yearlight.Engine.Models;
using Yearlight.Fixtures;
using Yearlight.Platform;
using Yearlight.Platform.Assets;

namespace Yearlight.Fighters;

/// <summary>Fights of the game's own fighters, out of the built content.</summary>
public sealed class ContentFightTests
{
    [Fact]
    public void Two_fighters_of_the_game_can_walk_up_to_each_other()
    {
        using HeadlessFight fight = ContentFighters.Fight("raskel", "sellum");
        fight.Hold("D").HoldRight("A").Run(40);
        float gap = (float)(fight.Right.GetPos().X - fight.Left.GetPos().X);
        Assert.InRange(gap, 0.7f, 1.5f);      // they push each other instead of passing through
    }

    /// <summary>Blows freeze the fight for a moment: also after it neither may be quicker than the other.</summary>
    [Theory]
    [InlineData("J")]
    [InlineData("W U")]
    [InlineData("U")]
    public void Who_presses_the_same_in_the_same_frame_wins_nothing_by_his_side(string keys)
    {
        for (int i = 0; i < ContentFighters.Everybody.Length; i++)
        {
            using HeadlessFight fight = ContentFighters.Fight(ContentFighters.Everybody[i], ContentFighters.Everybody[i]);
            fight.Place(0, 1.1f + 0.2f * i).Hold(keys).HoldRight(keys).Run(2).Hold("").HoldRight("").Run(60);
            Assert.Equal((ContentFighters.Everybody[i], fight.Left.runData.hp), (ContentFighters.Everybody[i], fight.Right.runData.hp));
        }
    }

    /// <summary>The order in which everybody presses: the fifth blow throws, and whom it has thrown nothing reaches.</summary>
    [Fact]
    public void A_super_pressed_with_the_fifth_blow_takes_its_place_and_lands()
    {
        foreach (string name in ContentFighters.Everybody)
        {
            using HeadlessFight fight = ContentFighters.Fight(name, name);
            fight.Place(-0.6f, 0.6f).Left.runData.qi = new Fix64(100);
            for (int frame = 0; frame < 200 && fight.Left.MC!.getCurrentStateName() != "K5A"; frame++) fight.Hold(frame % 4 < 2 ? "J" : "").Run();
            float before = (float)fight.Right.runData.hp;
            fight.Hold("I").Run(6).Hold("").Run(90);
            Assert.InRange((float)fight.Left.runData.qi, 0, 99);
            Assert.InRange(before - (float)fight.Right.runData.hp, 75, 300);
        }
    }

    [Fact]
    public void Five_calm_taps_strike_five_times()
    {
        foreach (string name in ContentFighters.Everybody)
        {
            using HeadlessFight fight = ContentFighters.Fight(name, "raskel");
            fight.Place(0, 0.95f).Run(15);
            Fix64 life = fight.Right.runData.hp;
            var struck = new List<string?>();
            for (int frame = 0; frame < 90; frame++)
            {
                fight.Hold(frame % 12 < 3 ? "J" : "").Run();
                if (fight.Right.runData.hp < life) struck.Add(fight.Left.MC!.getCurrentStateName());
                life = fight.Right.runData.hp;
            }
            Assert.Equal([name, "K1A", "K2A", "K3A", "K4A", "K5A"], struck.Prepend(name).Take(6));
        }
    }

    /// <summary>The striker comes down at the end of his blow, the struck one at the end of his hurt: both land, and neither stands there first.</summary>
    [Theory]
    [InlineData("W I")]
    [InlineData("W J")]
    public void Nobody_is_seen_in_a_pose_for_a_single_frame(string keys)
    {
        foreach (string name in ContentFighters.Everybody)
        {
            using HeadlessFight fight = ContentFighters.Fight(name, "raskel");
            fight.Place(0, 0.9f).Left.runData.MaxQi();
            fight.Hold(keys).Run(3).Hold("");
            var shown = new string[90, 2];
            for (int frame = 0; frame < 90; frame++)
            {
                fight.Run();
                for (int i = 0; i < 2; i++)
                {
                    shown[frame, i] = fight.Mode.Fighters[i].MC!.getCurrentStateName()!;
                    if (frame >= 2 && shown[frame - 1, i] != shown[frame - 2, i]) Assert.Equal((name, frame, shown[frame - 1, i]), (name, frame, shown[frame, i]));
                }
            }
        }
    }

    /// <summary>Two wild players for fifteen seconds: afterwards nothing of all that they started may be left over.</summary>
    [Fact]
    public void Whatever_keys_are_pressed_both_fighters_come_to_rest()
    {
        GameAssets.Install();
        List<string> ids = Bundles.Find("gamedata")!.Get<FighterModel>("FighterModel")!.getAllFighterIds();
        for (int seed = 0; seed < 40; seed++)
        {
            var random = new Random(seed);
            using HeadlessFight fight = ContentFighters.Fight(ids[seed % ids.Count], ids[random.Next(ids.Count)]);
            fight.Place(-1, 1);
            for (int change = 0; change < 75; change++)
            {
                foreach (FighterMain fighter in fight.Mode.Fighters)
                {
                    fighter.runData.MaxQi();
                    fighter.runData.hp = fighter.runData.hpMax;
                }
                fight.Hold(WildKeys(random)).HoldRight(WildKeys(random)).Run(random.Next(2, 11));
            }
            fight.Hold("").HoldRight("").Run(300);
            Assert.All(fight.Mode.Fighters, fighter => Assert.Equal($"{seed}: idle True ANY 0 hits", Rest(fighter, seed)));
            Assert.Equal(Fix64.One, GameUtils.gameTimeScale);
            Assert.Equal(2, GameCtrl.I.spritesCtrl.GetGameSprites().Count);
        }
    }

    private static string WildKeys(Random random) =>
        string.Join(' ', "W A S D J K L U I O".Split(' ').Where(_ => random.Next(4) == 0));

    private static string Rest(FighterMain fighter, int seed) =>
        $"{seed}: {fighter.MC!.getCurrentStateName()} {fighter.controlAble} {fighter.allowBeHit()} {fighter.runData.hits} hits";

    [Fact]
    public void A_fighter_whose_events_are_broken_says_where_and_fights_on()
    {
        string folder = Directory.CreateTempSubdirectory("yearlight").FullName, bundle = Path.Combine(folder, "raskel" + Bundle.Extension);
        File.Copy(ResUtils.getABUrl("raskel"), bundle);
        using (ZipArchive zip = ZipFile.Open(bundle, ZipArchiveMode.Update))
        {
            zip.GetEntry("events.json")!.Delete();
            using var writer = new StreamWriter(zip.CreateEntry("events.json").Open());
            writer.Write("""{ "eventParams": [ { "id": "step", "conditionLogicType": "MAYBE" } ] }""");
        }
        List<string> lines = [];
        void Write(LogLevel level, string text) => lines.Add(text);
        Log.Written += Write;
        Bundles.Clear();
        ResUtils.SetPackFloder(folder);
        try
        {
            using HeadlessFight fight = ContentFighters.Fight("raskel", "raskel");
            fight.Hold("J").RunUntil(() => fight.Left.state.actionState == FighterActionState.ATTACK_1);
            Assert.Contains(lines, line => line.StartsWith("raskel/events cannot be read", StringComparison.Ordinal) && line.Contains("MAYBE"));
        }
        finally
        {
            Log.Written -= Write;
            Bundles.Clear();
            ResUtils.SetPackFloder(null);
            Directory.Delete(folder, recursive: true);
        }
    }
}
