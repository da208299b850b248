using System.Diagnostics;
using System.Numerics;
using Yearlight.Battle;
using Yearlight.Core.Collections;
using Yearlight.Core.Numerics;
using Yearlight.Data.Events;
using Yearlight.Data.Fighters;
using Yearlight.Fighters;
using Yearlight.Fighters.Bullets;
using Yearlight.Fighters.Combat;
using Yearlight.Fighters.Loading;
using Yearlight.Fixtures;

namespace Yearlight.Benchmarks;

/// <summary>A logic frame of a busy fight: two fighters who never rest, and six shots in the air.</summary>
internal static class FrameBenchmarks
{
    private const int Rounds = 40, Frames = 3000, Shots = 6;
    private static readonly string[] Keys = ["D", "D J", "J", "K", "J", "L", "S", "S J", "W J", "U", "A K", "U", "W U", "I", "J D"];

    private static readonly BulletEventParam Shot = new()
    {
        prefab = BulletTemplates.Make("orb", new FighterPlan.Box(default, new Vector2(0.6f, 0.4f)), 0, null),
        hitTimes = 1, holdTime = 2, offset = new Vector2(1, 1.2f), speed = new BulletSpeedVO { start = new Vector2(4, 0) },
    };

    /// <summary>
    /// The runtime compiles a frame better and better during the first seconds, and other programs only ever slow it down:
    /// of many rounds the quickest tells the truth.
    /// </summary>
    public static void Run()
    {
        using HeadlessFight fight = ContentFighters.Fight("raskel", "sellum");
        double[] times = new double[Frames];
        long[] bytes = new long[Frames];
        (double median, double slow) = (double.MaxValue, double.MaxValue);
        for (int round = 0; round < Rounds; round++)
        {
            Play(fight, times, bytes);
            Array.Sort(times);
            (median, slow) = (Math.Min(median, times[Frames / 2]), Math.Min(slow, times[Frames * 99 / 100]));
        }
        Array.Sort(bytes);
        Console.WriteLine($"Logic frame, median {median:N1} us, 99 of 100 within {slow:N1} us");
        Console.WriteLine($"Allocated in a frame: median {bytes[Frames / 2]} bytes, mean {bytes.Average():N0}, most {bytes[^1]:N0}");
    }

    private static void Play(HeadlessFight fight, double[] times, long[] bytes)
    {
        List<BulletMain> flying = [];
        for (int frame = 0; frame < Frames; frame++)
        {
            fight.Hold(Keys[frame / 11 % Keys.Length]).HoldRight(Keys[frame / 7 % Keys.Length]);
            foreach (FighterMain fighter in fight.Mode.Fighters) fighter.runData.hp = fighter.runData.hpMax;
            flying.RemoveAll(bullet => !bullet.IsActive);
            while (flying.Count < Shots) flying.Add(Fire(fight.Mode.Fighters[flying.Count % 2]));
            long allocated = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
            fight.Run();
            times[frame] = Stopwatch.GetElapsedTime(start).TotalMicroseconds;
            bytes[frame] = GC.GetAllocatedBytesForCurrentThread() - allocated;
        }
    }

    private static BulletMain Fire(FighterMain shooter)
    {
        var hits = new GameMap<HitTag, HitVO>();
        hits.Add(HitTag.Default, new HitVO { ownerFighter = shooter, fighterState = shooter.state, Damage = Fix64.Ten });
        BulletMain bullet = GameFactory.createBullet(Shot, hits, shooter, shooter.GetPos())!;
        GameCtrl.I.spritesCtrl.addGameSprite(bullet, shooter.getTeam());
        return bullet;
    }
}
