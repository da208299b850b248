using Yearlight.Battle;
using Yearlight.Battle.Clips;
using Yearlight.Battle.Effects;
using Yearlight.Battle.View;
using Yearlight.Battle.View.Particles;
using Yearlight.Core.Bodies;
using Yearlight.Core.Snapshots;
using Yearlight.Data.Effects;
using Yearlight.Data.Events;
using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Engine.Run;
using Yearlight.Fighters.Clips;
using Yearlight.Fighters.Combat;
using Yearlight.Fighters.Events;

namespace Yearlight.Fighters;

/// <summary>
/// The simulated body of everything that fights. It does nothing by itself: what it does is the sum of its controllers,
/// which it calls in order in every logic frame.
/// </summary>
public abstract partial class BaseFighter : VUVObject, IGameSprite, IFrameSyncObject
{
    private readonly Dictionary<EffectParam, EffectParam> _replaceEffectMap = new(4);
    private List<IFighterCtrl> _ctrls = [];
    private ParticleSysRender? _particleSysRender;
    private Material? _orginalMaterial;
    private IGameSprite? _owner;
    private TeamVO? _team;
    private bool _inited;
    [NotState] private string? _uuid;

    /// <summary>The drop shadow.</summary>
    public ShadowObject? shadowObject { get; set; }

    public bool isAlive { get; set; } = true;

    public FighterState state { get; private set; } = new();

    /// <summary>The last hit taken; every status reset forgets it.</summary>
    public HitVO? lastHurtHitVO { get; private set => HitVO.Keep(ref field, value); }

    public HitVO? lastHitVO { get; private set => HitVO.Keep(ref field, value); }

    public IGameSprite? lastHitTarget { get; private set; }

    /// <summary>Whether gravity applies after a status reset.</summary>
    public bool defaultApplyG { get; set; } = true;

    /// <summary>False between rounds: hits cost nothing.</summary>
    public bool allowLoseHp { get; set; } = true;

    /// <summary>The fighter's own variables, which its data sets and tests.</summary>
    public CustomParamDict customParamDict { get; private set; } = new();

    /// <summary>The look of its afterimages, when its data has changed it.</summary>
    public TailParamSetVO? OwnTrail { get; set; }

    public FighterAssetSprite? assetSprite { get; private set; }

    public GameRenderMC? MC => assetSprite?.renderMC;

    public BaseFighterRunVO baseRunData { get; protected set; } = null!;

    public virtual Fix64 speed => Fix64.One;

    public virtual Fix64 jumpPow => Fix64.Two;

    public bool IsActive { get; set; }

    public SceneObject? DisplaySprite => assetSprite?.Owner;

    public Material? DisplayMaterial
    {
        get => assetSprite?.spriteRenderer?.Material;
        set
        {
            if (assetSprite?.spriteRenderer is { } renderer) renderer.Material = value;
        }
    }

    public Material? OrginalMaterial
    {
        get => _orginalMaterial;
        set => DisplayMaterial = _orginalMaterial = value;
    }

    /// <summary>What every id of this kind of sprite begins with.</summary>
    protected virtual string UuidPrefix => "F-BASE-";

    /// <summary>Whether hits on this fighter's side throw the attacker back.</summary>
    public virtual bool ApplyReactionForce() => false;

    /// <summary>Whether it may be placed outside of the stage.</summary>
    public virtual bool IsAllowOutMap() => false;

    public virtual bool allowCameraFocus() => false;

    public string getUUID() => _uuid ??= UuidPrefix + GameUtils.genUUID(8);

    [field: NotState] public SpriteId Id { get; private set; } = SpriteId.Next();

    public void resetUUID() => (_uuid, Id) = (null, SpriteId.Next());

    public bool IsAlived() => isAlive;

    public TeamVO? getTeam() => _team;

    public void setTeam(TeamVO? team) => _team = team;

    public virtual IGameSprite? getOwner() => _owner;

    public virtual void setOwner(IGameSprite? owner) => _owner = owner;

    public BaseFighter? getOwnerFighter() => _owner as BaseFighter;

    public int getDirect() => GetDir() < Fix64.Zero ? -1 : 1;

    public void setDirect(int direct) => SetDir(new Fix64(direct));

    public bool getVisible() => assetSprite?.spriteRenderer?.IsEnabled ?? true;

    public void setVisible(bool visible)
    {
        if (assetSprite?.spriteRenderer is { } renderer) renderer.IsEnabled = visible;
    }

    public Vector3 getPosition() => new(GetPos().ToVector2(), 0);

    public Transform GetTransform() => Transform;

    public void destroySelf() => GameCtrl.I.DestroyGameObject(Owner);

    public void AfterAdd()
    {
        foreach (IFighterCtrl ctrl in _ctrls) ctrl.onFighterAdded();
    }

    /// <summary>Out of the fight, and gone.</summary>
    public virtual void RemoveSelf() => GameCtrl.I.spritesCtrl.removeGameSprite(this, true);

    /// <summary>The fighter shows another effect wherever it would show this one.</summary>
    public void ReplaceEffect(EffectParam from, EffectParam to) => _replaceEffectMap[from] = to;

    public void ClearReplaceEffect() => _replaceEffectMap.Clear();

    public EffectParam? GetReplacedEffect(EffectParam? effect) =>
        effect != null && _replaceEffectMap.TryGetValue(effect, out EffectParam? other) ? other : effect;

    /// <summary>Plays an effect where the fighter is; bound, it belongs to the fighter.</summary>
    public void PlayEffect(EffectParam? effect, int direct, bool bound = false) =>
        EffectCtrl.I?.doEffect(EffectRunType.NORMAL, GetReplacedEffect(effect), getPosition(), direct, bound ? this : null, -1);

    /// <summary>Leaves afterimages in the fighter's own colour.</summary>
    public void ShowOwnTrail()
    {
        if (assetSprite?.spriteTrial is not { } trail || EffectCtrl.I is not { } director) return;
        if (OwnTrail is { } own) director.tailShadow(trail, own.defaultTrailColor, own.defaultTailType);
        else if (assetSprite.param is FighterAssetParam look) director.tailShadow(trail, look.defaultTrailColor, look.defaultTailType);
        else director.tailShadow(trail);
    }

    public void SetShadowVisible(bool visible) => shadowObject?.SetEnable(visible);

    public void StopParticles(StopParticleSysType type) => _particleSysRender?.DisActive(type);
}
