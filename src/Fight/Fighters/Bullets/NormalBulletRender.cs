using Yearlight.Data.Events;
using Yearlight.Fighters.Combat;

namespace Yearlight.Fighters.Bullets;

/// <summary>A straight shot that may speed up or slow down.</summary>
public class NormalBulletRender : IBulletRender
{
    private BulletSpeed _speed;
    private Fix64Vector2 _finalSpeed;

    protected BulletMain Bullet { get; private set; } = null!;

    public void Init(BulletMain bullet)
    {
        Bullet = bullet;
        _speed = FirstSpeed(bullet.data);
        _finalSpeed = default;
    }

    public Fix64Vector2 GetSpeed() => _finalSpeed;

    public void SetSpeed(Fix64Vector2 speed) => _finalSpeed = speed;

    public void Render()
    {
        Fix64Vector2 step = _speed.Step();
        if (IsBelowLimit(_speed.Add.X, _speed.Now.X, _speed.Limit.X)) _speed.Now.X += step.X;
        if (IsBelowLimit(_speed.Add.Y, _speed.Now.Y, _speed.Limit.Y)) _speed.Now.Y += step.Y;
        _finalSpeed = new Fix64Vector2(_speed.Now.X * Bullet.GetDir(), _speed.Now.Y);
    }

    public void OnHit(HitVO hitVO, IGameSprite target)
    {
        if (_speed.Hit.X != Fix64.Zero) (_speed.Now.X, _speed.Add.X) = (_speed.Hit.X, Fix64.Zero);
        if (_speed.Hit.Y != Fix64.Zero) (_speed.Now.Y, _speed.Add.Y) = (_speed.Hit.Y, Fix64.Zero);
    }

    private protected virtual BulletSpeed FirstSpeed(BulletEventParam data) => BulletSpeed.Of(data.speed);

    /// <summary>The last step may pass the limit.</summary>
    private static bool IsBelowLimit(Fix64 add, Fix64 speed, Fix64 limit) =>
        (add > Fix64.Zero && speed < limit) || (add < Fix64.Zero && speed > limit);
}
