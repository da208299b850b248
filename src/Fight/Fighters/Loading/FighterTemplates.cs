using Yearlight.Battle.Templates;
using Yearlight.Data.Events;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Assets;
using Yearlight.Platform.Drawing.Figures;

namespace Yearlight.Fighters.Loading;

/// <summary>
/// Builds what data files name as the object of a fighter, an assist or an effect fighter (its id),
/// or of a shot ("bullet/raskel/bolt": the film "bolt" of that fighter).
/// </summary>
public static class FighterTemplates
{
    private const string Shot = "bullet/";

    /// <summary>Nothing for an id that belongs to no fighter.</summary>
    public static Template? Find(string id)
    {
        if (id.StartsWith(Shot, StringComparison.Ordinal)) return BulletTemplates.Find(id[Shot.Length..]);
        return !id.Contains('/') && Bundles.Exists(id) && Bundles.Find(id) is { } bundle && bundle.Get<FighterFile>("definition") is { } file
            ? Plan(id, bundle, file).ToTemplate()
            : null;
    }

    private static FighterPlan Plan(string id, Bundle bundle, FighterFile file)
    {
        FigureSheet sheet = FigureSheet.Load(bundle);
        return new FighterPlan
        {
            Name = id,
            Clips = FighterClips.Load(bundle, sheet),
            Events = ReadEvents(bundle),
            Definition = () => Definition(id, file.kind),
            BodyArea = Box(file, "bodyArea"),
            HitArea = Box(file, "hitArea"),
            CheckArea = Box(file, "checkArea"),
            AimArea = Box(file, "aimArea"),
            PushWidth = file.kind == FighterFile.FighterKind.fighter ? file.pushWidth : 0,
            Sensing = file.aiGroup.ConvertAll(box => (box.type, Box(box))),
            Drifts = file.drifts.ConvertAll(drift => (drift.pos, drift.look)),
            Sheet = sheet,
        };
    }

    /// <summary>A fighter whose events are broken fights on without them.</summary>
    private static FighterEventSysModel ReadEvents(Bundle bundle)
    {
        try
        {
            return bundle.Get<FighterEventSysModel>("events") ?? new FighterEventSysModel();
        }
        catch (InvalidDataException broken)
        {
            Log.Error($"{bundle.Name}/{broken.Message}");
            return new FighterEventSysModel();
        }
    }

    private static BaseFighterAssetParam? Definition(string id, FighterFile.FighterKind kind) => kind switch
    {
        FighterFile.FighterKind.assist => AssetIds.Find<FZAssetParam>(id),
        FighterFile.FighterKind.effect => AssetIds.Find<FighterEffectParam>(id),
        _ => AssetIds.Find<FighterAssetParam>(id),
    };

    private static FighterPlan.Box? Box(FighterFile file, string name) =>
        file.areas.TryGetValue(name, out FighterFile.BoxFile? box) ? Box(box) : null;

    private static FighterPlan.Box Box(FighterFile.BoxFile box) => new(box.pos, box.scale, box.rotation);
}
