using Yearlight.Battle.View;
using Yearlight.Battle.View.Particles;
using Yearlight.Core.Bodies;
using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Fighters.Clips;
using Yearlight.Platform.Drawing.Figures;

namespace Yearlight.Fighters;

/// <summary>Set-up, the logic frame and the end.</summary>
public abstract partial class BaseFighter
{
    private static readonly Fix64 PushBoxOfBody = new(0.7f);

    /// <summary>A fighter whose time stands still takes no part in the frame.</summary>
    public override bool IsRenderAble
    {
        get => GameUtils.getGameSpriteTimeScale(this) != Fix64.Zero && base.IsRenderAble;
        set => base.IsRenderAble = value;
    }

    public override void Init()
    {
        if (!_inited) SetUp();
        base.Init();
        _inited = true;
        foreach (IFighterCtrl ctrl in _ctrls) ctrl.init(this);
    }

    /// <summary>Made in advance, while the physics world was closed, it takes its place there now.</summary>
    public void Enter()
    {
        tr.SetFromTransform(Transform);
        assetSprite?.EnterAreas();
        base.Init();
    }

    public override void Render()
    {
        base.Render();
        for (int i = 0; i < _ctrls.Count; i++)
        {
            FighterCtrlRenderResult result = _ctrls[i].Render();
            if (result == FighterCtrlRenderResult.Normal) continue;
            if (result == FighterCtrlRenderResult.BreakAndAgain) Render();
            return;
        }
    }

    public override void RenderAfter()
    {
        base.RenderAfter();
        for (int i = 0; i < _ctrls.Count; i++) _ctrls[i].RenderAfter();
    }

    public override void RenderView()
    {
        base.RenderView();
        MC?.renderView();
    }

    public override void OnVUVCollisionChanged()
    {
        base.OnVUVCollisionChanged();
        Movement.moveLogic.OnVUVCollisionChanged(CollsioningList);
    }

    /// <summary>Fighters of one side pass through each other.</summary>
    public override bool AllowCollision(VUVObject other) =>
        disCrossSameTeam || other is not BaseFighter fighter || fighter.getTeam()?.id != getTeam()?.id;

    /// <summary>
    /// Forgets what has happened to it but its wounds, as if it had just come into the fight. Machines on which it has lived through
    /// different frames have the same fighter again.
    /// </summary>
    public virtual void Renew()
    {
        ResetAllStatus(ResetAllStatusOption.ResetRound);
        foreach (IFighterCtrl ctrl in _ctrls) ctrl.onDestroy();
        initCtrls();
        foreach (IFighterCtrl ctrl in _ctrls) ctrl.init(this);
        AfterAdd();
        state = new FighterState();
        lastHitVO = null;
        lastHitTarget = null;
    }

    protected override void DisplayFrame()
    {
        if (_particleSysRender is { HasParticle: true } particles) particles.SetTimeScale((float)GameUtils.getGameSpriteTimeScale(this));
    }

    protected override void Destroyed()
    {
        foreach (IFighterCtrl ctrl in _ctrls) ctrl.onDestroy();
        _ctrls = [];
        customParamDict.ClearAll();
        assetSprite = null;
        _particleSysRender = null;
        _replaceEffectMap.Clear();
        OnFighterDestroy();
        base.Destroyed();
    }

    protected virtual void OnFighterDestroy() { }

    private void SetUp()
    {
        FighterAssetSprite sprite = assetSprite = Owner.Find<FighterAssetSprite>()
            ?? throw new InvalidOperationException("BaseFighter._assetSprite is null !");
        shadowObject ??= sprite.Owner.Find<ShadowObject>();
        sprite.spriteTrial?.Owner.GetOrAdd<SpriteTrail>();
        sprite.init(this);
        sprite.initAreas(tr);
        IsCollisionAble = sprite.runBodyArea != null;
        MakePushBox(sprite);
        IsCheckBound = IsUpdateTransform = true;
        IsStatic = false;
        tr.SetFromTransform(Transform);
        _isCross = _disCross = _strenghCross = disCrossSameTeam = isCrossAirGround = false;
        updateCrossState();
        _particleSysRender = new ParticleSysRender(sprite.Owner);
        if (sprite.param is { } definition) Weight = new Fix64(definition.heavy);
        initCtrls();
    }

    /// <summary>The low box by which fighters push each other apart.</summary>
    private void MakePushBox(FighterAssetSprite sprite)
    {
        BoxCollider2D box = Owner.GetOrAdd<BoxCollider2D>();
        if (sprite.Owner.Get<BoxCollider2D>() is { } drawn)
        {
            box.Size = drawn.Size;
            box.Offset = drawn.Offset;
            drawn.IsEnabled = false;
            return;
        }
        Fix64 width = sprite.runBodyArea is { } body ? PushBoxOfBody * body.tr.LocalScale.X : Fix64.One;
        box.Size = new Vector2((float)width, 0.2f);
        box.Offset = new Vector2(0, 0.1f);
    }
}
