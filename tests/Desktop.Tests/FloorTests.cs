using System.Text.RegularExpressions;

namespace Yearlight.Desktop;

public sealed partial class FloorTests
{
    /// <summary>From below. Within a floor everybody may know everybody.</summary>
    private static readonly string[] Floors = ["Data", "Engine|Input|Battle|Fighters", "App.Kit", "Player", "Online", "App.FightHud|App.Tutorial", "Modes", "Ui", "App"];

    /// <summary>The compiler sees to the projects; this sees to the folders in them.</summary>
    [Fact]
    public void Folders_use_only_those_below_them()
    {
        string root = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(root, "Yearlight.slnx"))) root = Path.GetDirectoryName(root)!;
        List<string> upwards = [];
        foreach (string file in new[] { "Fight", "Game" }.SelectMany(name => Directory.GetFiles(Path.Combine(root, "src", name), "*.cs", SearchOption.AllDirectories)))
        {
            string text = File.ReadAllText(file);
            if (Place().Match(text) is not { Success: true } own) continue;
            upwards.AddRange(Use().Matches(text).Where(use => FloorOf(use) > FloorOf(own)).Select(use => $"{Path.GetFileName(file)}: {use.Value}"));
        }
        Assert.Equal(["ScreenTouchInputSetter.cs: using Yearlight.Player.Saves;"], upwards);      // the editor of the touch layout saves it
    }

    private static int FloorOf(Match name) => Array.FindIndex(Floors, floor => Regex.IsMatch(name.Groups[1].Value, $@"^({floor})\b"));

    [GeneratedRegex(@"^namespace Yearlight\.([\w.]+);", RegexOptions.Multiline)]
    private static partial Regex Place();

    [GeneratedRegex(@"^using (?:static )?Yearlight\.([\w.]+);", RegexOptions.Multiline)]
    private static partial Regex Use();
}
