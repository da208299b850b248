using Yearlight.Data.Fighters;

namespace Yearlight.Engine.Models;

/// <summary>Every fighter that can be chosen or met.</summary>
public sealed class FighterModel : DefinitionModel<FighterBaseParam>
{
    public List<FighterBaseParam?> _fighterParams { get; set; } = [];

    /// <summary>The shells that carry a fighter's, and a helper's, simulation.</summary>
    public Template fighterTemplate { get; set; } = Shells.Fighter;
    public Template fighterEffectTemplate { get; set; } = Shells.Helper;

    public Material? defaultMaterial { get; set; }
    public Material? P2Material { get; set; }

    protected override List<FighterBaseParam?> Definitions => _fighterParams;

    public List<string> getAllFighterIds() => [.. Live.Select(fighter => fighter.id)];

    public List<FighterBaseParam>? getFighterByIds(List<string>? ids) => ByIds(ids);

    public List<FighterBaseParam> getSelectList() => [.. Selectable.OrderBy(fighter => fighter.sort)];

    /// <exception cref="KeyNotFoundException">Nobody has the id.</exception>
    public FighterBaseParam GetFighterParam(string? id) =>
        id == null ? throw new KeyNotFoundException("GetFighterParam : id is null!")
        : Find(id) ?? throw new KeyNotFoundException("未找到 fighterParam : " + id);

    /// <exception cref="KeyNotFoundException">Nobody has one of the ids.</exception>
    public List<FighterBaseParam>? GetFighterParamList(List<string>? fighterIds) =>
        fighterIds is { Count: > 0 } ? fighterIds.ConvertAll(GetFighterParam) : null;

    public bool IsExistFighter(string id) => Find(id) != null;

    /// <summary>Fewest and most stars.</summary>
    public (int Min, int Max) getMinAndMaxRank()
    {
        (int min, int max) = (int.MaxValue, int.MinValue);
        foreach (FighterBaseParam fighter in Live) (min, max) = (Math.Min(min, fighter.rank), Math.Max(max, fighter.rank));
        return (min, max);
    }
}
