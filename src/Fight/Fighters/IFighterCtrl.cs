namespace Yearlight.Fighters;

/// <summary>One side of what a fighter does. The fighter calls its controllers in order in every logic frame.</summary>
public interface IFighterCtrl
{
    /// <summary>Binds to the fighter; runs again each time the fighter starts anew.</summary>
    void init(BaseFighter fighter);

    void RenderBefore();

    FighterCtrlRenderResult Render();

    /// <summary>After the collision step.</summary>
    void RenderAfter();

    void onIdle();

    void onResetStatus();

    void onFighterAdded();

    void onFighterDie();

    /// <summary>The fighter is gone, or the controller was taken off it.</summary>
    void onDestroy();

    object? getSyncData();

    void updateSyncData(object? data);
}
