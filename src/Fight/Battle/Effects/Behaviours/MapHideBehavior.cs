using Yearlight.Data.Effects;
using Yearlight.Engine;

namespace Yearlight.Battle.Effects.Behaviours;

/// <summary>Hides layers of the stage.</summary>
public sealed class MapHideBehavior : BaseEffectBehavior
{
    /// <summary>Nothing hidden: an instance that was never given an option has nothing to restore.</summary>
    private MapHideOption _option = MapHideOption.UNSET;

    internal void Set(MapHideOption option) => _option = option;

    public override void Start() => Ctrl.View.hideMap(_option);

    public override bool Render(bool isActive, bool isLogicRunning)
    {
        if (GameUtils.gameTimeScale == Fix64.Zero) return false;
        if (isActive) Ctrl.View.hideMap(_option);
        return doRender(GameUtils.fixDeltaTime);
    }

    public override void Finish()
    {
        if (_option != MapHideOption.UNSET) Ctrl.View.hideMap(MapHideOption.UNSET);
    }

    internal override void Forget() => _option = MapHideOption.UNSET;
}
