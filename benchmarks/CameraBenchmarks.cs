using System.Numerics;
using Yearlight.Battle.Effects;
using Yearlight.Battle.View.Cameras;
using Yearlight.Data.Effects;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Assets;
using Yearlight.Engine.Models;
using Yearlight.Fighters;
using Yearlight.Fixtures;
using Yearlight.Input.Computer;
using Yearlight.Platform.Drawing;
using Yearlight.Platform.Headless;
using Yearlight.Platform.Objects;

namespace Yearlight.Benchmarks;

/// <summary>
/// Whether the camera loses anybody: computers fight, and for each fight stands for how long at a stretch a head was behind the
/// gauges or outside the picture. Close looks at one fighter, while the world stands still, do not count. Run it after changing
/// the camera, its settings or how high fighters jump.
/// </summary>
internal static class CameraBenchmarks
{
    private const int Fights = 20;
    private const double LongestFight = 60;

    /// <summary>The gauges' lower edge, in parts of the picture's height, and the height of a standing fighter.</summary>
    private const float Gauges = 0.857f, Head = 1.9f;

    private static readonly string[] Everybody = ["raskel", "borum", "ysra", "nerin", "tavo", "morv", "sellum", "tikka"];
    private static readonly string[] Stages = ["desert", "bells", "roost", "garden", "harps", "beacon"];

    public static void Run()
    {
        GameAssets.Install();
        EffectCtrl.DEFINE = AssetIds.Find<EffectDefine>("effectDefine");
        CameraCtrl.CAMERA_CONFIG = Bundles.Find("gamedata")!.Get<CameraConfig>("CameraConfig");
        double longest = 0;
        for (int seed = 0; seed < Fights; seed++)
        {
            (string left, string right) = (Everybody[seed % 8], Everybody[(seed + 3 + seed / 8) % 8]);
            (double lost, float size) = Play(left, right, Stages[seed % 6], seed);
            Console.WriteLine($"{left,-7} {right,-7} {lost:0.00} s   at most {2 * size:0.0} units high");
            longest = Math.Max(longest, lost);
        }
        Console.WriteLine($"Nobody is lost for longer than {longest:0.00} s.");
    }

    private static (double Lost, float Size) Play(string left, string right, string stage, int seed)
    {
        using WatchedFight fight = new(AssetIds.Find<FighterAssetParam>(left), AssetIds.Find<FighterAssetParam>(right), AssetIds.Find<Template>(stage),
            Bundles.Find("gamedata")!.Get<GameConfigModel>("GameConfigModel"));
        FighterAICtrl.Chance = new Random(seed);
        foreach (FighterMain fighter in fight.Mode.Fighters) ContentOpponent.Lead(fighter, fighterAIConst.AILevel.HARD);
        fight.Camera.applyConfig(CameraConfType.Fight);
        Camera lens = fight.World.Find<Camera>()!;
        double longest = 0;
        float size = 0;
        double[] lost = new double[2];
        for (double time = 0; time < LongestFight && fight.Mode.Fighters.TrueForAll(static fighter => fighter.isAlive); time += HeadlessGame.FrameSeconds)
        {
            fight.Game.RunFrames(1);
            size = Math.Max(size, lens.OrthographicSize);
            for (int i = 0; i < 2; i++)
            {
                bool isSeen = !fight.Camera.mainCamera.ZoomsToFit || IsSeen(lens, fight.Mode.Fighters[i]);
                lost[i] = isSeen ? 0 : lost[i] + HeadlessGame.FrameSeconds;
                longest = Math.Max(longest, lost[i]);
            }
        }
        return (longest, size);
    }

    private static bool IsSeen(Camera lens, FighterMain fighter)
    {
        Vector2 head = lens.WorldToViewport(fighter.Transform.Position + new Vector3(0, Head, 0));
        return head is { X: > 0 and < 1, Y: > 0 and < Gauges };
    }
}
