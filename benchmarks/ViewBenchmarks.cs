using System.Numerics;
using Yearlight.Battle.Effects;
using Yearlight.Data.Effects;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Assets;
using Yearlight.Fixtures;
using Yearlight.Platform.Drawing;
using Yearlight.Platform.Drawing.Painting;
using Yearlight.Platform.Objects;

namespace Yearlight.Benchmarks;

/// <summary>A display frame of a busy fight until it goes to the drawing device: a super move on a painted stage, with 20 effects.</summary>
internal static class ViewBenchmarks
{
    private const int Effects = 20;

    public static void Run()
    {
        GameAssets.Install();
        EffectCtrl.DEFINE = AssetIds.Find<EffectDefine>("effectDefine");
        using var fight = new WatchedFight(AssetIds.Find<FighterAssetParam>("raskel"), AssetIds.Find<FighterAssetParam>("sellum"),
            AssetIds.Find<Template>("desert"));
        EffectCtrl.I.bisha(fight.Mode.Fighters[0], isSuper: true);
        EffectParam[] auras = [.. "burning frozen shocked poisoned steel".Split(' ').Select(id => AssetIds.Find<EffectParam>(id)).OfType<EffectParam>()];
        for (int i = 0; i < Effects; i++)
            EffectCtrl.I.doEffect(EffectRunType.NORMAL, auras[i % auras.Length], new Vector3(i * 0.5f - 5, 0, 0), 1, null, 0);

        Brush brush = new();
        Shot shot = new();
        Camera camera = fight.World.Find<Camera>()!;
        double frame = Measure.Loop("Display frame of a busy fight", 60, turns =>
        {
            for (int i = 0; i < turns; i++)
            {
                fight.Game.Host.Loop.Turn(1 / 60.0);
                brush.Clear();
                shot.Gather(fight.World);
                shot.Paint(brush, camera);
            }
        });
        Console.WriteLine($"{brush.QuadCount} rectangles in {frame / 1e6:N3} ms.");
    }
}
