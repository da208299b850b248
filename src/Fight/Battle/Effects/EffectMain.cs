using Yearlight.Battle.View.Particles;
using Yearlight.Data.Effects;
using Yearlight.Engine;
using Yearlight.Fighters;

namespace Yearlight.Battle.Effects;

/// <summary>One playing effect: a spark, dust, an aura, a background. It counts its time in logic frames.</summary>
public sealed class EffectMain : Component
{
    /// <summary>Flames as high as a standing fighter would hide one who lies.</summary>
    private const float HeightOverLying = 0.5f;

    private readonly List<TimedRenderer> _recoverLoops = new(8);
    private ParticleSysRender? _particleSysRender;
    private Vector3 _orgLocalScale;
    private Fix64 _holdTime;
    private bool _holdForever;

    /// <summary>The effect starts; with its time and whether it lasts until it is ended.</summary>
    public event Action<Fix64, bool>? onStart;

    /// <summary>One logic frame, with the time that it took.</summary>
    public event Action<Fix64>? onRender;

    /// <summary>The effect ends; the answer is how many seconds its object is still needed.</summary>
    public event Func<float>? onEnd;

    /// <summary>The definition that made it.</summary>
    public EffectParam? param { get; private set; }

    /// <summary>The sprite that it belongs to.</summary>
    public IGameSprite? target { get; set; }

    /// <summary>From its start to its end.</summary>
    public bool IsActive { get; private set; }

    /// <summary>Parts that vanish at the end while the rest runs out.</summary>
    public List<SceneObject> removeOnEndObjects { get; init; } = [];

    public EffectRunType effectRunType { get; private set; }

    internal EffectCtrl? Ctrl { get; set; }

    /// <summary>Prepares the object for a use, new or from the pool; -1 mirrors it.</summary>
    public void Init(EffectRunType effectRunType, EffectParam param, int direct)
    {
        this.param = param;
        this.effectRunType = effectRunType;
        _particleSysRender ??= new ParticleSysRender(Owner);
        if (_orgLocalScale.X == 0) _orgLocalScale = Transform.LocalScale;
        Transform.LocalScale = _orgLocalScale with { X = _orgLocalScale.X * direct };
    }

    /// <summary>Plays until it is ended.</summary>
    public void StartEffect() => doStartEffect(Fix64.Zero, isHoldForever: true);

    public void StartEffect(Fix64 holdTime) => doStartEffect(holdTime, isHoldForever: false);

    /// <summary>One logic frame; a frame in which the fight does not run moves only what ignores the fight's time.</summary>
    public void Render(bool isRenderLogicOrUpdate)
    {
        if (param == null || (!param.ignoreTimeScale && !isRenderLogicOrUpdate)) return;
        doRender(Delta());
        if (effectRunType == EffectRunType.BUFF) FollowBearer();
    }

    /// <summary>Ends the effect once: what loops runs out, then the object goes back.</summary>
    public void EndEffect()
    {
        if (!IsActive) return;
        IsActive = false;
        float keep = 0;
        if (effectRunType == EffectRunType.BACKGROUND) Ctrl?.MapHiding(MapHideOption.Restore, 0);
        else keep = _particleSysRender?.TryStopLoop(_recoverLoops) ?? 0;
        foreach (SceneObject part in removeOnEndObjects)
            if (part.Exists) part.ActiveSelf = false;
        if (onEnd != null) keep = Math.Max(keep, onEnd());
        DestorySelf(keep);
    }

    /// <summary>Ends it without running out: the fight starts afresh.</summary>
    internal void Release()
    {
        if (!IsActive) return;
        EndEffect();
        DestorySelf();
    }

    public void DestorySelf() => GameCtrl.I?.DestroyGameObject(Owner);

    public void DestorySelf(float hold) => GameCtrl.I?.DestroyGameObject(Owner, hold);

    /// <summary>What is seen keeps the fight's pace, also while it runs out after the end.</summary>
    protected override void DisplayFrame()
    {
        float own = param is { ignoreTimeScale: true } ? 1 : (float)GameUtils.getGameTimeScale();
        _particleSysRender?.SetTimeScale(GameCtrl.I is { IsPaused: true } ? 0 : own);
    }

    protected override void Prepared() => _particleSysRender ??= new ParticleSysRender(Owner);

    protected override void ReturnedToPool()
    {
        IsActive = false;
        target = null;
        foreach (TimedRenderer loop in _recoverLoops) loop.Loops = true;
        _recoverLoops.Clear();
        foreach (SceneObject part in removeOnEndObjects)
            if (part.Exists) part.ActiveSelf = true;
        _particleSysRender?.SetTimeScale(1);
    }

    protected override void Destroyed()
    {
        param = null;
        target = null;
        onStart = null;
        onRender = null;
        onEnd = null;
    }

    private void doStartEffect(Fix64 holdTime, bool isHoldForever)
    {
        _holdTime = holdTime;
        _holdForever = isHoldForever;
        IsActive = true;
        if (effectRunType == EffectRunType.BACKGROUND) Ctrl?.MapHiding(MapHideOption.All, 0);
        onStart?.Invoke(_holdTime, _holdForever);
    }

    private Fix64 Delta() =>
        param!.ignoreTimeScale ? GameUtils.fixDeltaTime
        : target != null ? GameUtils.getFixedGameDeltaTime(target)
        : GameUtils.getFixedGameDeltaTime();

    private void doRender(Fix64 deltaTime)
    {
        if (param!.followTarget && param.prefab != null && target is { IsActive: true }) FollowBearer();
        onRender?.Invoke(deltaTime);
        if (_holdForever) return;
        _holdTime -= deltaTime;
        if (_holdTime <= Fix64.Zero) EndEffect();
    }

    private void FollowBearer()
    {
        if (target == null) return;
        Vector3 place = target.getPosition();
        Transform.Position = place with { Z = Transform.Position.Z };
        Transform.LocalScale = Transform.LocalScale with { Y = _orgLocalScale.Y * (target is BaseFighter { state.IsLying: true } ? HeightOverLying : 1) };
    }
}
