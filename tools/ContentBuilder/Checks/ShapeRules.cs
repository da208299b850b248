using System.Text.Json.Nodes;
using Yearlight.ContentBuilder.Fights;
using Yearlight.Data.Events;
using Yearlight.Data.Fighters;
using Yearlight.Platform.Drawing.Particles;

namespace Yearlight.ContentBuilder.Checks;

/// <summary>Every field and value is one that the game knows.</summary>
public sealed class ShapeRules(FightData data) : Rules(data)
{
    private const string Mend = "Correct the spelling";

    private static readonly string[] Kinds = ["fighter", "assist", "effect"];

    private static readonly string[] Parts = ["kind", "base", "asset", "areas", "pushWidth", "bullets", "drifts", "film", "strikes", "clips"];

    private (Type Base, Type Asset) Definition => Data.Kind switch
    {
        "assist" => (typeof(FZBaseParam), typeof(FZAssetParam)),
        "effect" => (typeof(FighterBaseParam), typeof(FighterEffectParam)),
        _ => (typeof(FighterBaseParam), typeof(FighterAssetParam)),
    };

    public override IEnumerable<Problem> Problems() =>
    [
        .. Data.Script.Groups.SelectMany(group => Shape.Misfits(group.Value, typeof(EventParamGroup))
            .Select(misfit => InEvents(group.Key, misfit.Replace("paramList.", "", StringComparison.Ordinal), Mend))),
        .. Data.Definition.Select(part => part.Key).Except(Parts)
            .Select(part => InDefinition(part, $"there is no such part; there are {string.Join(", ", Parts)}", Mend)),
        .. Kinds.Contains(Data.Kind) ? [] : new[] { InDefinition("kind", $"it is {Data.Kind}; there are {string.Join(", ", Kinds)}", Mend) },
        .. (Data.Definition["drifts"] as JsonArray ?? []).SelectMany(drift => Shape.Misfits(drift?["look"], typeof(ParticleLook)))
            .Select(misfit => InDefinition("drifts", misfit, Mend)),
        .. Shape.Misfits(Data.Definition["base"], Definition.Base).Select(misfit => InDefinition("base", misfit, Mend)),
        .. Shape.Misfits(Data.Definition["asset"], Definition.Asset).Select(misfit => InDefinition("asset", misfit, Mend)),
    ];
}
