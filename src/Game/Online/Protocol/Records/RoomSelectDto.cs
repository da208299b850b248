namespace Yearlight.Online.Protocol.Records;

/// <summary>What one side has picked.</summary>
public sealed class RoomSelectDto : IEquatable<RoomSelectDto>
{
    /// <summary>More than any form of fight asks for.</summary>
    private const int MostPicks = 10;

    /// <summary>Fighter ids in the order of picking: 1 or 3.</summary>
    public List<string> fighterSelect { get; set => field = Clean(value); } = [];

    /// <summary>Those of them that the player only tries.</summary>
    public List<string> tryFighterSelect { get; set => field = Clean(value); } = [];

    /// <summary>The assist's id.</summary>
    public string fzSelect { get; set => field = ShownName.Of(value); } = "";
    public bool fzIsTry { get; set; }

    /// <summary>Enough fighters and an assist are picked.</summary>
    public bool isSelected(int fighterCount = 1) =>
        fighterSelect.Count >= fighterCount && fighterSelect.TrueForAll(static id => id != "") && fzSelect != "";

    /// <summary>A fight has begun: who was only tried for it is no longer picked for the next one.</summary>
    public void DropTried()
    {
        fighterSelect.RemoveAll(tryFighterSelect.Contains);
        tryFighterSelect.Clear();
        if (fzIsTry) (fzSelect, fzIsTry) = ("", false);
    }

    /// <summary>The same fighters in the same order with the same assist; who is only tried does not count.</summary>
    public bool Equals(RoomSelectDto? other) =>
        other != null && fighterSelect.SequenceEqual(other.fighterSelect) && fzSelect == other.fzSelect;

    public override bool Equals(object? obj) => Equals(obj as RoomSelectDto);

    public override int GetHashCode() => HashCode.Combine(fighterSelect.Count, fzSelect);

    public override string ToString() => (fighterSelect.Count == 0 ? "Null" : string.Join(",", fighterSelect)) + " / " + fzSelect;

    /// <summary>Picks come from the network too, where a list or an id may be missing, or endless.</summary>
    private static List<string> Clean(List<string>? ids) => [.. (ids ?? []).Take(MostPicks).Select(ShownName.Of)];
}
