using Yearlight.Battle.Effects;
using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Engine.Events;
using Yearlight.Engine.Models;
using Yearlight.Fighters.Actions;
using Yearlight.Fighters.Combat;
using Yearlight.Fighters.Special;
using Yearlight.Input;

namespace Yearlight.Fighters;

/// <summary>The fighter that a player or the computer drives.</summary>
public sealed class FighterMain : BaseFighter
{
    private readonly FighterEventTypeHandler _enemiesChanged;
    private bool _controlAble = true;
    private bool _tempNoHurtWaitIdle;
    private Fix64 _tempNoHurtTime;
    private Fix64 _speed;
    private Fix64 _jumpPow;

    public FighterMain()
    {
        baseRunData = new FighterRunVO(this);
        _enemiesChanged = (_, _) => Targets.updateTargets();
    }

    /// <summary>Where its orders come from.</summary>
    public IInput? inputer { get; set; }

    /// <summary>Lit during a ghost step.</summary>
    public SceneObject? bishaLight { get; set; }

    /// <summary>Who the fighter is. A transformed one keeps the identity of the first.</summary>
    public FighterBaseParam? BaseData { get; set; }

    /// <summary>Who has taken its place by a transformation.</summary>
    public FighterMain? Successor { get; set; }

    /// <summary>Whether it takes orders.</summary>
    public bool controlAble
    {
        get => _controlAble;
        set
        {
            _controlAble = value;
            if (inputer != null) inputer.InputEnabled = value;
        }
    }

    public FighterAssetParam? param => assetSprite?.param as FighterAssetParam;

    public FighterRunVO runData => (FighterRunVO)baseRunData;

    public override Fix64 speed => _speed * runData.speedRate;

    public override Fix64 jumpPow => _jumpPow * runData.jumpRate;

    public override AllowBeHitType isAllowBeHit
    {
        get => _tempNoHurtTime > Fix64.Zero ? AllowBeHitType.NEVER : base.isAllowBeHit;
        set => base.isAllowBeHit = value;
    }

    /// <summary>What it does, with all that only a player's fighter can.</summary>
    public new FighterMainActionCtrl Actions => (FighterMainActionCtrl)base.Actions;

    protected override string UuidPrefix => "FM-";

    public override bool allowCameraFocus() => true;

    public override bool ApplyReactionForce() => true;

    /// <summary>Flies, lies, gets up or is just back on its feet: nothing hits the fighter yet.</summary>
    public bool IsThrown => isAllowBeHit == AllowBeHitType.NEVER && (state.isHurtFlying || state.IsLying || state.actionState == FighterActionState.NORNAL);

    /// <summary>Nothing hits the fighter for a while; on request the while begins with its next idle.</summary>
    public void tempNoHurt(Fix64 time, bool waitIdle)
    {
        _tempNoHurtWaitIdle = waitIdle;
        _tempNoHurtTime = time;
    }

    /// <summary>The computer takes over and needs its boxes.</summary>
    public void ActiveAI() => assetSprite?.aiGroup?.init();

    public override void Init()
    {
        base.Init();
        runData.init();
        if (param is { } definition)
        {
            _speed = (Fix64)definition.speed;
            _jumpPow = new Fix64(definition.jumpPower);
            BaseData ??= definition.BaseData;
        }
        StopListening();
        FighterEvent.listen(FighterEventType.SWITCH_FIGHTER, _enemiesChanged);
        FighterEvent.listen(FighterEventType.REVIVE, _enemiesChanged);
    }

    public override void Renew()
    {
        base.Renew();
        runData.ResetRound();
        tempNoHurt(Fix64.Zero, waitIdle: false);
    }

    public override void Render()
    {
        base.Render();
        runData.render();
        inputer?.render();
        if (_tempNoHurtTime > Fix64.Zero && !_tempNoHurtWaitIdle) _tempNoHurtTime -= GameUtils.getFixedGameDeltaTime(this);
    }

    public override void hit(HitVO hitvo, IGameSprite target)
    {
        base.hit(hitvo, target);
        if (hitvo.fighterState?.BishaIng() != true)
            runData.AddQi(hitvo.Damage * (Fix64)GlobalModel.I.gameConfigModel.addQiByDamagePercent);
    }

    public override void idle()
    {
        EffectCtrl.I?.EndPerformance(this);
        base.idle();
        runData.losingHp = Fix64.Zero;
        _tempNoHurtWaitIdle = false;
    }

    public override void onDie()
    {
        EffectCtrl.I?.EndPerformance(this);
        base.onDie();
        FighterEvent.dispatch(FighterEventType.DIE, this);
    }

    public override void onDead() => FighterEvent.dispatch(FighterEventType.DEAD, this);

    protected override void initCtrls()
    {
        base.initCtrls();
        replaceCtrl<FighterActionCtrl>(new FighterMainActionCtrl());
        replaceCtrl<FighterBehitCtrl>(new FighterMainBehitCtrl());
        addCtrl(new FighterSpecialActionCtrl());
        addCtrl(new FighterInputActionCtrl());
    }

    protected override void OnFighterDestroy() => StopListening();

    private void StopListening()
    {
        FighterEvent.unListen(FighterEventType.SWITCH_FIGHTER, _enemiesChanged);
        FighterEvent.unListen(FighterEventType.REVIVE, _enemiesChanged);
    }
}
