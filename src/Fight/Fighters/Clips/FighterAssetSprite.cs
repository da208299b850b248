using Yearlight.Battle.Clips;
using Yearlight.Battle.View.Particles;
using Yearlight.Core.Bodies;
using Yearlight.Core.Physics;
using Yearlight.Data.Fighters;
using Yearlight.Fighters.Areas;
using Yearlight.Fighters.Events;
using Yearlight.Fighters.Events.Cache;
using Yearlight.Platform.Drawing.Figures;

namespace Yearlight.Fighters.Clips;

/// <summary>
/// A fighter's drawn body: its clip player, its areas and its event manager. In each logic frame it moves the clip on,
/// and the areas and events follow the window of time that the clip has passed.
/// </summary>
public sealed class FighterAssetSprite : Component
{
    private readonly List<BaseLogicArea> logicAreas = [];
    private IGameSprite? _owner;
    private Colour orgColor = Colour.White;

    /// <summary>The definition that it was made from.</summary>
    public BaseFighterAssetParam? param { get; set; }

    public FighterBodyArea? bodyArea { get; set; }
    public FighterHitArea? hitArea { get; set; }
    public FighterCheckArea? checkArea { get; set; }
    public FighterAimArea? aimArea { get; set; }

    /// <summary>The boxes through which the computer sees.</summary>
    public AIAreaGroup? aiGroup { get; set; }

    /// <summary>Carries the afterimages.</summary>
    public Transform? spriteTrial { get; set; }

    public SceneRenderer? spriteRenderer { get; set; }

    public FighterBodyLogicArea? runBodyArea { get; private set; }
    public FighterHitLogicArea? runHitArea { get; private set; }
    public FighterCheckLogicArea? runCheckArea { get; private set; }
    public FighterAimLogicArea? runAimArea { get; private set; }

    public GameRenderMC? renderMC { get; private set; }

    public FighterEventSysManager? FighterEventSysManager { get; private set; }

    public void init(IGameSprite owner)
    {
        _owner = owner;
        int layer = GameHost.I.World.Layers.Number("fighter");
        Owner.Layer = layer;
        if (spriteRenderer != null)
        {
            orgColor = spriteRenderer.Colour;
            spriteRenderer.Owner.Layer = layer;
        }
        renderMC = new GameRenderMC(Owner.Get<Animator>(), spriteRenderer, owner);
        if (owner is BaseFighter fighter) Bind(renderMC, fighter);
    }

    /// <summary>Turns the drawn areas into those of the fight.</summary>
    public void initAreas(VUVTransform parent)
    {
        if (_owner == null) throw new InvalidOperationException("set owner first !!!!");
        runBodyArea = Convert<FighterBodyLogicArea>(bodyArea, parent);
        runHitArea = Convert<FighterHitLogicArea>(hitArea, parent);
        runCheckArea = Convert<FighterCheckLogicArea>(checkArea, parent);
        runAimArea = Convert<FighterAimLogicArea>(aimArea, parent);
        if (aiGroup != null) aiGroup.owner = _owner;
    }

    /// <summary>Those that were made while the physics world was closed join it.</summary>
    public void EnterAreas()
    {
        foreach (BaseLogicArea area in logicAreas) PhysicsManager.Instance.AddObject(area);
    }

    /// <summary>One logic frame: clip time, then areas, then events, then the clip's own end.</summary>
    public void Render()
    {
        if (spriteRenderer is FigureRenderer figure && _owner is BaseFighter fighter)
        {
            figure.IsOnFloor = !fighter.state.isInAir;
            figure.Footing = fighter.Movement.moveLogic.Platform?.Boards ?? (float.MinValue, float.MaxValue);
        }
        if (renderMC?.Render() is not { } window) return;
        if (FighterEventSysManager is { } events)
        {
            MoveAreas(events.GetAreasByTime(window.clipName, window.startTime, window.endTime));
            events.DoEventsByTime(window.clipName, window.startTime, window.endTime, window.isEndFrame);
        }
        CallFrameEvents(window);
        renderMC?.RenderAfter();              // an event may have ended the fighter
    }

    /// <summary>Only bodies can be touched until the next clip says otherwise.</summary>
    public void resetAreas()
    {
        foreach (BaseLogicArea area in logicAreas) area.ResetArea();
    }

    public void onReset()
    {
        if (spriteRenderer != null) spriteRenderer.Colour = orgColor;
    }

    public void endHit()
    {
        if (runHitArea != null) runHitArea.IsVUVActive = false;
    }

    /// <summary>For a fighter that is only shown.</summary>
    public void DestroyOrgAreas()
    {
        bodyArea?.Owner.Destroy();
        hitArea?.Owner.Destroy();
        checkArea?.Owner.Destroy();
        aimArea?.Owner.Destroy();
    }

    protected override void Destroyed()
    {
        _owner = null;
        renderMC?.Destroy();
        renderMC = null;
    }

    private void Bind(GameRenderMC player, BaseFighter fighter)
    {
        player.onChangeAnimate = () => fighter.StopParticles(StopParticleSysType.ChangeAnimation);
        if (Owner.Get<FighterEventSysManager>() is not { } events) return;
        FighterEventSysManager = events;
        player.frameLabels = events.GetFrameTime;
        events.Init(fighter);
    }

    private T? Convert<T>(BaseArea? drawn, VUVTransform parent) where T : BaseLogicArea, new()
    {
        if (drawn == null) return null;
        var area = new T();
        Owner.AddChild(new SceneObject($"{drawn.Owner.Name}_logic", area));
        area.SetFromAnimArea(drawn.Owner, parent);
        area.init(_owner!);
        logicAreas.Add(area);
        drawn.Owner.Destroy();
        return area;
    }

    private void MoveAreas(List<FrameAreaCacheVO>? frameAreas)
    {
        if (frameAreas == null) return;
        for (int i = 0; i < frameAreas.Count; i++) AreaOf(frameAreas[i].type)?.UpdateByCache(frameAreas[i]);
    }

    private BaseLogicArea? AreaOf(AreaType type) => type switch
    {
        AreaType.HIT => runHitArea,
        AreaType.CHECK => runCheckArea,
        AreaType.AIM => runAimArea,
        AreaType.BODY => runBodyArea,
        _ => null,
    };

    private static void CallFrameEvents(GameRenderResult window)
    {
        if (window.paramFrameEvents is not { } events) return;
        List<Fix64> times = events.Keys;
        for (int i = 0; i < times.Count; i++)
            if (times[i] >= window.startTime && times[i] < window.endTime) events.Get(times[i])();
    }
}
