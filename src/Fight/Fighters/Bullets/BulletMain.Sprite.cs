using Yearlight.Battle;
using Yearlight.Battle.Clips;
using Yearlight.Battle.View.Particles;
using Yearlight.Core.Snapshots;
using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Engine.Run;
using Yearlight.Fighters.Snapshots;

namespace Yearlight.Fighters.Bullets;

/// <summary>The bullet as the fight lists, shows and stores it.</summary>
public partial class BulletMain
{
    private ParticleSysRender? _particleSysRender;
    private List<Animator> _animatorList = [];
    private IGameSprite? _owner;
    private Fix64Vector2 _vector;
    [NotState] private string? _uuid;

    public bool IsActive { get; set; }

    public SceneObject? DisplaySprite => bullet;

    public Material? DisplayMaterial { get; set; }

    public Material? OrginalMaterial { get; set; }

    public string getUUID() => _uuid ??= "BM-" + GameUtils.genUUID(8);

    [field: NotState] public SpriteId Id { get; private set; } = SpriteId.Next();

    public void resetUUID() => (_uuid, Id) = (null, SpriteId.Next());

    public bool IsAlived() => !_isRemoved && !_destroyed;

    public AllowBeHitType allowBeHit() => _destroyed ? AllowBeHitType.NEVER : AllowBeHitType.ANY;

    /// <summary>A bullet fights for its owner's side.</summary>
    public TeamVO? getTeam() => _owner?.getTeam();

    public void setTeam(TeamVO? team) { }

    public IGameSprite? getOwner() => _owner;

    public void setOwner(IGameSprite? owner)
    {
        _owner = owner;
        ownerMainIdleTimes = owner switch
        {
            FighterMain main => main.runData.idleTimes,
            FighterEffectMain effect => effect.getOwnerFighter()?.baseRunData.idleTimes ?? -1,
            _ => -1,
        };
    }

    public bool allowCameraFocus() => false;

    public int getDirect() => GetDir() < Fix64.Zero ? -1 : 1;

    public void setDirect(int direct) => SetDir(new Fix64(direct));

    public bool getVisible() => bullet?.ActiveSelf ?? true;

    public void setVisible(bool visible)
    {
        if (bullet != null) bullet.ActiveSelf = visible;
    }

    public Vector3 getPosition() => new(GetPos().ToVector2(), 0);

    public Transform GetTransform() => Transform;

    public bool touchFloor(float floorY) => false;

    public bool touchAirGround(float groundY) => false;

    public void unTouchGround() { }

    public void AfterAdd() { }

    public void destroySelf()
    {
        if (_destroyed) return;
        _destroyed = true;
        GameCtrl.I.DestroyGameObject(Owner);
    }

    public Fix64Vector2 GetVector() => _vector;

    public void SetVector(Fix64Vector2 vector) => _vector = vector;

    public string GetSyncObjId() => getUUID();

    public BaseFrameSyncData GetBaseFrameSyncData() => new BulletFrameSyncData
    {
        VUVObjectData = GetVUVFrameSyncData(),
        alive = IsAlived(),
        uuid = getUUID(),
        life = Life,
        lifeMax = lifeMax,
        hitTimes = _hitTimes,
        holdTime = _holdTime,
        isRemoved = _isRemoved,
        fighterActionState = fighterActionState,
        fighterActionType = fighterActionType,
        ownerMainIdleTimes = ownerMainIdleTimes,
        vector = _vector,
        eventParamData = new BulletEventParamSyncData(data.hitTimes, data.holdTime, _bulletRender?.GetSpeed() ?? default),
    };

    public void UpdateWithFrameSyncData(BaseFrameSyncData data)
    {
        if (data is not BulletFrameSyncData saved) return;
        UpdateWithVUVSyncData(saved.VUVObjectData);
        _uuid = saved.uuid;
        Life = saved.life;
        lifeMax = saved.lifeMax;
        _hitTimes = saved.hitTimes;
        _holdTime = saved.holdTime;
        _isRemoved = saved.isRemoved;
        fighterActionState = saved.fighterActionState;
        fighterActionType = saved.fighterActionType;
        ownerMainIdleTimes = saved.ownerMainIdleTimes;
        _vector = saved.vector;
        if (saved.eventParamData is { } motion) _bulletRender?.SetSpeed(motion.speed);
    }

    /// <summary>The eye follows the fight's time; only fading runs on by itself.</summary>
    protected override void DisplayFrame()
    {
        var pace = (float)GameUtils.getGameSpriteTimeScale(this);
        _particleSysRender?.SetTimeScale(pace);
        if (_isRemoved)
        {
            _particleSysRender?.SetOpacity(_removeBulletHold / removeHold);
            return;
        }
        for (int i = 0; i < _animatorList.Count; i++) _animatorList[i].Speed = pace;
    }

    protected override void Prepared()
    {
        FindLook();
        MakeParts();
        bulletArea?.MakeParts();
    }

    protected override void ReturnedToPool()
    {
        IsVUVActive = false;
        _isRemoved = _destroyed = false;
        _bulletRecoverVO.SwitchOn();
        _particleSysRender?.SetOpacity(1);
        if (bulletArea == null) return;
        bulletArea.ResetStatus();
        bulletArea.Owner.ActiveSelf = true;
    }
}
