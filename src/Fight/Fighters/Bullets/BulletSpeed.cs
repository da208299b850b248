using Yearlight.Data.Events;
using Yearlight.Engine;

namespace Yearlight.Fighters.Bullets;

/// <summary>The speeds of a bullet's data in numbers of the fight.</summary>
internal struct BulletSpeed
{
    public Fix64Vector2 Now;

    /// <summary>Added in each logic frame at full speed of the fight.</summary>
    public Fix64Vector2 Add;
    public Fix64Vector2 Limit;

    /// <summary>Taken on with a hit; 0 changes nothing on that axis.</summary>
    public Fix64Vector2 Hit;

    public static BulletSpeed Of(BulletSpeedVO data) => new()
    {
        Now = new Fix64Vector2(data.start),
        Add = new Fix64Vector2(data.add),
        Limit = new Fix64Vector2(data.limit),
        Hit = new Fix64Vector2(data.hit),
    };

    public static BulletSpeed Along(BulletAngleSpeedVO data, Fix64 degrees)
    {
        Fix64 angle = degrees * Fix64.Pi / new Fix64(180);
        var way = new Fix64Vector2(Fix64.Cos(angle), Fix64.Sin(angle));
        return new BulletSpeed
        {
            Now = way * (Fix64)data.start,
            Add = way * (Fix64)data.add,
            Limit = way * (Fix64)data.limit,
            Hit = way * (Fix64)data.hit,
        };
    }

    public readonly Fix64Vector2 Step() => Add * GameConst.BULLET_ADD_SPEED_RATE * GameUtils.getGameTimeScale();
}
