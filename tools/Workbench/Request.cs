using System.Globalization;
using Yearlight.Engine.Assets;
using Yearlight.Engine.Models;
using Yearlight.Fixtures;
using Yearlight.Workbench.People;

namespace Yearlight.Workbench;

/// <summary>What somebody wants measured, in any order: a number says how many fights, names say which fighters and who leads them.</summary>
internal sealed class Request
{
    /// <summary>Also those who are new in the built content.</summary>
    private static readonly List<string> Known = ReadKnown();

    private readonly int? _fights;
    private readonly List<string> _fighters = [];

    public Request(IEnumerable<string> words)
    {
        foreach (string word in words)
        {
            if (int.TryParse(word, CultureInfo.InvariantCulture, out int number)) _fights = number;
            else if (Known.Contains(word)) _fighters.Add(word);
            else if (Players.Has(word)) Named.Add(word);
            else throw new ArgumentException($"\"{word}\" is neither a number, nor a fighter ({string.Join(", ", Known)}), nor a player ({string.Join(", ", [.. Players.Skills, .. Players.Plans, .. Players.Levels])}).");
        }
    }

    /// <summary>The players in the order in which they were named.</summary>
    public List<string> Named { get; } = [];

    public IReadOnlyList<string> Fighters => _fighters.Count > 0 ? _fighters : ContentFighters.Everybody;

    public int Fights(int usual) => _fights ?? usual;

    public string Player(string usual, int place = 0) => Named.Count > place ? Named[place] : usual;

    private static List<string> ReadKnown()
    {
        GameAssets.Install();
        return Bundles.Find("gamedata")?.Get<FighterModel>("FighterModel")?.getAllFighterIds() ?? [.. ContentFighters.Everybody];
    }
}
