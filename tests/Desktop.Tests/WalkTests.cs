using System.Reflection;
using System.Text.RegularExpressions;

namespace Yearlight.Desktop;

public sealed partial class WalkTests
{
    private const BindingFlags Any = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;

    /// <summary>Whoever renames a step of docs/walks.md is told.</summary>
    [Fact]
    public void The_walks_through_the_code_lead_where_they_say()
    {
        string root = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(root, "Yearlight.slnx"))) root = Path.GetDirectoryName(root)!;
        string[] projects = ["Platform", "Core", "Fight", "Game", "Desktop"];
        ILookup<string, Type> types = projects.SelectMany(static name => Assembly.Load("Yearlight." + name).GetTypes()).ToLookup(static type => type.Name);

        string[] steps = [.. Step().Matches(File.ReadAllText(Path.Combine(root, "docs", "walks.md"))).Select(static match => match.Value)];

        Assert.NotEmpty(steps);
        Assert.Empty(steps.Where(step => step.Split('.') is var names && !types[names[0]].Any(type => type.GetMember(names[1], Any).Length > 0)));
    }

    [GeneratedRegex(@"(?<=`)[A-Z]\w+\.\w+(?=`)")]
    private static partial Regex Step();
}
