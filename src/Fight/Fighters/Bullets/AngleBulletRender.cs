using Yearlight.Data.Events;

namespace Yearlight.Fighters.Bullets;

/// <summary>A straight shot along an angle, aimed on request. Angles are measured from the front.</summary>
public sealed class AngleBulletRender : NormalBulletRender
{
    private static readonly Fix64Vector2 Ahead = new(1, 0);

    private protected override BulletSpeed FirstSpeed(BulletEventParam data)
    {
        Fix64 angle = getAngle(data.angle);
        if (data.angle.randomAngle != default) angle += Fix64Rand.Range(new Fix64Vector2(data.angle.randomAngle));
        return BulletSpeed.Along(data.angle.speed, angle);
    }

    private Fix64 getAngle(BulletAngleVO param)
    {
        if (!param.angleByTarget || Bullet.getOwner() is not BaseFighter shooter
            || shooter.Targets.getCurrentTarget() is not { } target) return (Fix64)param.angle;
        Fix64Vector2 way = target.GetPos() - shooter.GetPos();
        Fix64 angle = Fix64Vector2.SignedAngle(Ahead, new Fix64Vector2(Fix64.Abs(way.X), way.Y));
        var range = new Fix64Vector2(param.angleRange);
        return Fix64.MinMax(angle, Fix64.Min(range.X, range.Y), Fix64.Max(range.X, range.Y));
    }
}
