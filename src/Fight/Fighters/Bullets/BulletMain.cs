using System.Drawing;
using Yearlight.Battle;
using Yearlight.Battle.Clips;
using Yearlight.Battle.Effects;
using Yearlight.Battle.View.Particles;
using Yearlight.Core.Bodies;
using Yearlight.Core.Snapshots;
using Yearlight.Data.Effects;
using Yearlight.Data.Events;
using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Fighters.Combat;

namespace Yearlight.Fighters.Bullets;

/// <summary>
/// A projectile: one attack area, a motion, a strength that it measures with other attacks, a number of hits
/// and a time after which it vanishes.
/// </summary>
public partial class BulletMain : VUVObject, IGameSprite, IFrameSyncObject
{
    private static readonly Fix64 FrailTarget = Fix64.Twenty;

    private readonly BulletRecoverVO _bulletRecoverVO = new();
    [NotState] private readonly NormalBulletRender _spareNormal = new();
    [NotState] private readonly AngleBulletRender _spareAngle = new();
    [NotState] private readonly FollowBulletRender _spareFollow = new();
    private IBulletRender? _bulletRender;
    private BulletMoveType _renderType;
    private Fix64 _holdTime;
    private int _hitTimes;
    private bool _isSetUp;
    private bool _isRemoved;
    private bool _destroyed;
    private float _removeBulletHold;

    /// <summary>What is drawn of it.</summary>
    public SceneObject? bullet { get; set; }

    public BulletArea? bulletArea { get; set; }

    /// <summary>Seconds that a removed bullet needs to fade.</summary>
    public float removeHold { get; set; } = 1;

    /// <summary>Parts that vanish at once when it is removed.</summary>
    public List<SceneRenderer> removePSImmediately { get; init; } = [];
    public List<SceneObject> removeImmediately { get; init; } = [];

    /// <summary>Parts that turn towards the target.</summary>
    public List<SceneObject> rotateParticles { get; init; } = [];

    public BulletEventParam data { get; private set; } = null!;

    /// <summary>What the owner was doing when it fired.</summary>
    public FighterActionState fighterActionState { get; private set; } = FighterActionState.NORNAL;
    public FighterActionType fighterActionType { get; private set; } = FighterActionType.None;

    /// <summary>The idle count of the player fighter behind it; -1 without one.</summary>
    public int ownerMainIdleTimes { get; private set; } = -1;

    /// <summary>The strength that is left.</summary>
    public Fix64 Life { get; private set; }

    public Fix64 lifeMax { get; private set; }

    /// <summary>Fires: the owner and the place are set already, or right after.</summary>
    public void Init(GameMap<HitTag, HitVO> hitVOMap, BulletEventParam data)
    {
        this.data = data;
        if (!_isSetUp) SetUp();
        base.Init();
        if (_owner is BaseFighter shooter)
        {
            fighterActionState = shooter.state.actionState;
            fighterActionType = shooter.state.actionType;
            SetDir(shooter.GetDir());
        }
        _hitTimes = data.hitTimes;
        Life = lifeMax = new Fix64(data.getLife());
        _holdTime = (Fix64)data.holdTime;
        PlayEffect(data.fireEffect);
        Arm(hitVOMap);
        StartMotion(data.bulletMoveType);
    }

    /// <summary>Still flying, with an attack.</summary>
    public bool isHitAble() => !_isRemoved && !_destroyed && bulletArea?.isHitAble() == true;

    public override void Render()
    {
        if (_isRemoved)
        {
            Fade();
            return;
        }
        if (_bulletRender is not { } motion) return;
        base.Render();
        motion.Render();
        Fix64 step = GameUtils.getFixedGameDeltaTime();
        AddForce(motion.GetSpeed() * step * GameConst.BULLET_SPEED_RATE);
        _holdTime -= step;
        if (_holdTime <= Fix64.Zero) removeBullet();
    }

    /// <summary>Ends the bullet. What glows or smokes gets a moment to fade.</summary>
    public void removeBullet()
    {
        if (_isRemoved) return;
        if (_particleSysRender is not { HasParticle: true } || removeHold <= 0)
        {
            RemoveSelf();
            return;
        }
        _isRemoved = true;
        if (bulletArea != null) bulletArea.Owner.ActiveSelf = false;
        _removeBulletHold = removeHold;
        _bulletRecoverVO.SwitchOff(this, _particleSysRender);
    }

    public void RemoveSelf() => GameCtrl.I?.spritesCtrl.removeGameSprite(this, true);

    /// <summary>The bullet has struck a body.</summary>
    public void hit(HitVO hitvo, IGameSprite target)
    {
        _owner?.hit(hitvo, target);
        _bulletRender?.OnHit(hitvo, target);
        PlayEffect(data.hitEffect);
        loseHitTimes(target);
        if (_hitTimes > 0) return;
        PlayEffect(data.lastHitEffect);
        removeBullet();
    }

    /// <summary>Something has met the bullet and takes from its strength.</summary>
    public void beHit(HitVO hitvo, RectangleF hitRect) => LoseStrength(hitvo.Damage);

    /// <summary>Without any left the bullet ends.</summary>
    public void LoseStrength(Fix64 strength)
    {
        Life -= strength;
        if (Life > Fix64.Zero) return;
        PlayEffect(data.hitEffect);
        removeBullet();
    }

    /// <summary>
    /// Fading is for the eye, but it is counted in logic frames: which bullet the next shot takes from the pool,
    /// and so the step order of all bodies, has to be the same on every machine.
    /// </summary>
    private void Fade()
    {
        _removeBulletHold -= Platform.Loop.Clock.FixedDelta;
        if (_removeBulletHold <= 0) RemoveSelf();
    }

    /// <summary>Things with next to no life cost strength instead of a hit.</summary>
    private void loseHitTimes(IGameSprite target)
    {
        if (target is FighterEffectMain frail && frail.runData.hpMax < FrailTarget)
        {
            Life -= frail.runData.hpMax;
            if (Life > Fix64.Zero) return;
            Life = lifeMax;
        }
        _hitTimes--;
    }

    private void SetUp()
    {
        _isSetUp = true;
        IsCollisionAble = IsStatic = false;
        tr.SetFromTransform(Transform);
        bulletArea?.SetFromAnimArea(bulletArea.Owner, tr);
        FindLook();
    }

    private void FindLook()
    {
        IsUpdateTransform = true;
        if (bullet == null || _particleSysRender != null) return;
        _particleSysRender = new ParticleSysRender(bullet);
        _animatorList = bullet.GetAll<Animator>(inactiveToo: true);
    }

    private void Arm(GameMap<HitTag, HitVO> hits)
    {
        if (bulletArea is not { } area) return;
        area.init(this);
        area.IsVUVActive = true;
        foreach (HitTag tag in hits.Keys)
        {
            HitVO hit = hits.Get(tag);
            hit.owner = this;
            area.SetHitVO(tag, hit);
        }
    }

    private void StartMotion(BulletMoveType type)
    {
        if (_bulletRender == null || type != _renderType)
            _bulletRender = type switch
            {
                BulletMoveType.Angle => _spareAngle,
                BulletMoveType.Follow => _spareFollow,
                _ => _spareNormal,
            };
        _renderType = type;
        _bulletRender.Init(this);
    }

    private void PlayEffect(EffectParam? effect) => EffectCtrl.I?.doEffect(EffectRunType.NORMAL, effect, getPosition(), getDirect(), null, -1);
}
