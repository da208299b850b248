namespace Yearlight.Fighters;

/// <summary>A controller that does nothing yet: each one overrides the moments that it cares about.</summary>
public abstract class FighterCtrl : IFighterCtrl
{
    protected BaseFighter _fighter = null!;

    public virtual void init(BaseFighter fighter) => _fighter = fighter;

    public virtual void RenderBefore() { }

    public virtual FighterCtrlRenderResult Render() => FighterCtrlRenderResult.Normal;

    public virtual void RenderAfter() { }

    public virtual void onIdle() { }

    public virtual void onResetStatus() { }

    public virtual void onFighterAdded() { }

    public virtual void onFighterDie() { }

    public virtual void onDestroy() { }

    public virtual object? getSyncData() => null;

    public virtual void updateSyncData(object? data) { }
}
