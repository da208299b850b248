using Yearlight.ContentBuilder.Fights;
using Yearlight.Data.Events;
using Yearlight.Data.Fighters;

namespace Yearlight.ContentBuilder.Checks;

/// <summary>Every field and value is one that the game knows.</summary>
public sealed class ShapeRules(FightData data) : Rules(data)
{
    private const string Mend = "Correct the spelling";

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
        .. Shape.Misfits(Data.Definition["base"], Definition.Base).Select(misfit => InDefinition("base", misfit, Mend)),
        .. Shape.Misfits(Data.Definition["asset"], Definition.Asset).Select(misfit => InDefinition("asset", misfit, Mend)),
    ];
}
