using System.IO.Compression;
using Yearlight.Engine.Assets;
using Yearlight.Fighters.Data;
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
