using System.Runtime.CompilerServices;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Assets;
using Yearlight.Input.Computer;
using Yearlight.Input.Computer.Tasks;
using Yearlight.Platform.Assets;

namespace Yearlight.Input;

public sealed class OpponentDataTests
{
    [Fact]
    public void The_opponents_tree_is_written_in_its_tasks()
    {
        var tree = FighterTasks.Load(new TextAsset("fighterAI", Read("fighterAI.json")));
        Assert.Contains(tree.Tasks, task => task is TargetAttackRate { AttackRate: { To: > 0 and < 100 } });
    }

    [Fact]
    public void Each_level_reacts_faster_than_the_one_below()
    {
        FighterAILevelConfigModel model = Levels();
        var levels = Enum.GetValues<fighterAIConst.AILevel>().Where(level => level != fighterAIConst.AILevel.NONE).Select(model.getConfig).ToList();
        Assert.All(levels.Zip(levels.Skip(1)), pair =>
            Assert.True(pair.First.AttackRate > pair.Second.AttackRate && pair.First.AttackHold > pair.Second.AttackHold && pair.First.IdleHold > pair.Second.IdleHold));
    }

    internal static FighterAILevelConfigModel Levels() =>
        RecordReader.Read<FighterAILevelConfigModel>(new RecordText("aiLevels", Read("aiLevels.json")), strict: true);

    internal static byte[] Read(string file, [CallerFilePath] string here = "") =>
        File.ReadAllBytes(Path.Combine(Path.GetDirectoryName(here)!, "../../../content/data", file));
}
