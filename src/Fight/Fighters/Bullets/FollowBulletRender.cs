using Yearlight.Data.Events;
using Yearlight.Engine;
using Yearlight.Fighters.Combat;

namespace Yearlight.Fighters.Bullets;

/// <summary>A shot that goes after its shooter's target for a while, straight at it or swinging about it.</summary>
public sealed class FollowBulletRender : IBulletRender
{
    private static readonly Fix64 PerUnit = new(5);

    private BulletMain _bulletMain = null!;
    private BulletFollowVO followVO = null!;
    private BulletSpeed _speed;
    private Fix64Vector2 _offset;
    private IGameSprite? _target;
    private bool _isFollow;
    private Fix64 followDuration;

    public void Init(BulletMain bullet)
    {
        _bulletMain = bullet;
        followVO = bullet.data.follow;
        _offset = new Fix64Vector2(bullet.data.offset);
        followDuration = (Fix64)followVO.followDuration;
        _target = (bullet.getOwner() as BaseFighter)?.Targets.getCurrentTarget();
        _isFollow = _target != null;
        _speed = BulletSpeed.Of(followVO.speed);
        _speed.Now.X *= bullet.GetDir();
    }

    public Fix64Vector2 GetSpeed() => _speed.Now;

    public void SetSpeed(Fix64Vector2 speed) => _speed.Now = speed;

    public bool checkFollowX() => followVO.followX && _isFollow && _target != null;

    public bool checkFollowY() => followVO.followY && _isFollow && _target != null;

    public void Render()
    {
        if (!_isFollow || _target == null) return;
        Fix64Vector2 step = _speed.Step();
        if (followVO.isWave) Swing(_target.GetPos(), step);
        else Chase(_target.GetPos(), step);
        if (followVO.isRotate) BulletTurning.TurnTo(_bulletMain, _target);
        followDuration -= GameUtils.getFixedGameDeltaTime();
        if (followDuration <= Fix64.Zero) _isFollow = false;
    }

    public void OnHit(HitVO hitVO, IGameSprite target)
    {
        if (hitVO.GetHitTimesLeft(target) <= 0) _isFollow = false;
        if (_speed.Hit.X != Fix64.Zero)
        {
            _speed.Now.X = _speed.Hit.X * _bulletMain.GetDir();
            if (!_isFollow) _speed.Add.X = Fix64.Zero;
        }
        if (_speed.Hit.Y != Fix64.Zero)
        {
            _speed.Now.Y = _speed.Hit.Y;
            if (!_isFollow) _speed.Add.Y = Fix64.Zero;
        }
    }

    /// <summary>Faster from frame to frame while far away, slower the closer it comes.</summary>
    private void Chase(Fix64Vector2 target, Fix64Vector2 step)
    {
        Fix64Vector2 at = _bulletMain.GetPos();
        if (followVO.followX)
        {
            _speed.Now.X = Towards(target.X + _offset.X * _bulletMain.GetDir() - at.X, _speed.Now.X, step.X, _speed.Limit.X, out Fix64 side);
            Face(side);
        }
        if (followVO.followY) _speed.Now.Y = Towards(target.Y + _offset.Y - at.Y, _speed.Now.Y, step.Y, _speed.Limit.Y, out _);
    }

    /// <summary>Always speeding up towards the target, so that it swings through.</summary>
    private void Swing(Fix64Vector2 target, Fix64Vector2 step)
    {
        Fix64Vector2 way = target + _offset - _bulletMain.GetPos();
        if (followVO.followX)
        {
            _speed.Now.X = Swung(way.X, _speed.Now.X, step.X, _speed.Limit.X);
            Face(way.X > Fix64.Zero ? Fix64.One : Fix64.M1);
        }
        if (followVO.followY) _speed.Now.Y = Swung(way.Y, _speed.Now.Y, step.Y, _speed.Limit.Y);
    }

    private static Fix64 Towards(Fix64 way, Fix64 speed, Fix64 step, Fix64 limit, out Fix64 side)
    {
        side = way > Fix64.Zero ? Fix64.One : Fix64.M1;
        Fix64 most = Fix64.Min(limit, Fix64.Abs(way) * PerUnit), now = Fix64.Abs(speed);
        return side * (now < most ? now + step : most);
    }

    private static Fix64 Swung(Fix64 way, Fix64 speed, Fix64 step, Fix64 limit) =>
        way > Fix64.Zero ? Fix64.Min(speed + step, limit) : Fix64.Max(speed - step, -limit);

    private void Face(Fix64 side)
    {
        if (_bulletMain.GetDir() != side) _bulletMain.SetDir(side);
    }
}
