using System.Numerics;
using Yearlight.Battle;
using Yearlight.Core.Collections;
using Yearlight.Core.Numerics;
using Yearlight.Data.Events;
using Yearlight.Data.Fighters;
using Yearlight.Fighters.Bullets;
using Yearlight.Fighters.Combat;
using Yearlight.Fighters.Loading;
using Yearlight.Fixtures;
using Yearlight.Platform.Objects;
using static Yearlight.Core.CommonConst;

namespace Yearlight.Fighters;

public sealed class BulletTests
{
    private static readonly Template Orb = BulletTemplates.Make("orb", new FighterPlan.Box(default, new Vector2(0.6f, 0.4f)), 0, null);

    private static BulletMain Fire(FighterMain shooter, BulletEventParam param, Action<HitVO>? change = null)
    {
        param.prefab = Orb;
        if (param.hitTimes == 0) param.hitTimes = 1;
        if (param.offset == default) param.offset = new Vector2(1, 1.2f);
        var hits = new GameMap<HitTag, HitVO>();
        hits.Add(HitTag.Default, Blow.From(shooter, change));
        BulletMain bullet = GameFactory.createBullet(param, hits, shooter, shooter.GetPos())!;
        GameCtrl.I.spritesCtrl.addGameSprite(bullet, shooter.getTeam());
        return bullet;
    }

    private static BulletSpeedVO Ahead(float speed) => new() { start = new Vector2(speed, 0) };

    [Fact]
    public void A_bullet_flies_ahead_strikes_one_body_and_is_gone()
    {
        using var fight = new HeadlessFight();
        BulletMain bullet = Fire(fight.Left, new BulletEventParam { speed = Ahead(12) });
        int frames = fight.RunUntil(() => fight.Right.state.isHurting);
        Assert.InRange(frames, 6, 11);
        Assert.Equal((900f, 20f), ((float)fight.Right.runData.hp, (float)fight.Left.runData.qi));
        Assert.False(bullet.IsActive);
    }

    [Fact]
    public void A_bullet_ends_with_its_time_and_its_object_is_used_again()
    {
        using var fight = new HeadlessFight();
        BulletMain first = Fire(fight.Left, new BulletEventParam { holdTime = 0.1f });
        string id = first.getUUID();
        fight.Run(5);
        Assert.False(first.IsActive);
        BulletMain second = Fire(fight.Left, new BulletEventParam { speed = Ahead(12) });
        Assert.Same(first, second);
        Assert.NotEqual(id, second.getUUID());
        fight.RunUntil(() => fight.Right.state.isHurting);
    }

    [Theory]
    [InlineData(BulletLifeSet.Medium, BulletLifeSet.Medium, false, false)]
    [InlineData(BulletLifeSet.Large, BulletLifeSet.Medium, true, false)]
    public void Bullets_that_meet_measure_their_strength(BulletLifeSet left, BulletLifeSet right, bool leftGoesOn, bool rightGoesOn)
    {
        using var fight = new HeadlessFight();
        BulletMain one = Fire(fight.Left, new BulletEventParam { life = left, speed = Ahead(6) });
        BulletMain other = Fire(fight.Right, new BulletEventParam { life = right, speed = Ahead(6) });
        fight.Run(9);
        Assert.Equal((leftGoesOn, rightGoesOn), (one.IsActive, other.IsActive));
        if (leftGoesOn) Assert.Equal(120f, (float)one.Life);
    }

    [Fact]
    public void Speed_grows_to_its_limit_and_changes_with_a_hit()
    {
        using var fight = new HeadlessFight();
        BulletMain bullet = Fire(fight.Left, new BulletEventParam
        {
            hitTimes = 5,
            speed = new BulletSpeedVO { start = new Vector2(10, 0), add = new Vector2(1, 0), limit = new Vector2(12, 0), hit = new Vector2(3, 0) },
        });
        Fix64 at = bullet.GetPos().X;
        List<float> speeds = [];
        for (int i = 0; i < 3; i++)
        {
            fight.Run();
            speeds.Add(MathF.Round((float)(bullet.GetPos().X - at) / 0.033f));
            at = bullet.GetPos().X;
        }
        Assert.Equal([11f, 12f, 12f], speeds);
        fight.RunUntil(() => fight.Right.state.isHurting);
        at = bullet.GetPos().X;
        fight.Run();
        Assert.Equal(3f, (float)(bullet.GetPos().X - at) / 0.033f, 1);
    }

    [Fact]
    public void An_aimed_shot_flies_at_its_target_within_its_range()
    {
        using var fight = new HeadlessFight();
        fight.Right.SetPos(new Fix64Vector2(2.5f, 5));
        BulletMain bullet = Fire(fight.Left, new BulletEventParam
        {
            bulletMoveType = BulletMoveType.Angle,
            angle = new BulletAngleVO { angleByTarget = true, angleRange = new Vector2(-20, 20), speed = new BulletAngleSpeedVO { start = 10 } },
        });
        Fix64Vector2 from = bullet.GetPos();
        fight.Run(4);
        Fix64Vector2 way = bullet.GetPos() - from;
        Assert.Equal(20f, MathF.Atan2((float)way.Y, (float)way.X) * 180 / MathF.PI, 0);
    }

    [Fact]
    public void A_homing_shot_turns_back_when_it_has_passed_its_target()
    {
        using var fight = new HeadlessFight();
        var follow = new BulletFollowVO { followX = true, followDuration = 5, speed = new BulletSpeedVO { start = new Vector2(6, 0), add = new Vector2(1, 0), limit = new Vector2(8, 0) } };
        BulletMain bullet = Fire(fight.Left, new BulletEventParam { bulletMoveType = BulletMoveType.Follow, follow = follow, offset = new Vector2(1, 6), holdTime = 20 });
        fight.RunUntil(() => Fix64.Abs(bullet.GetPos().X - fight.Right.GetPos().X - Fix64.One) < new Fix64(0.1f));
        fight.Right.SetPos(new Fix64Vector2(-6, 0));
        fight.Run(2);
        Assert.Equal(-1, bullet.getDirect());
    }
}
