using Yearlight.Engine.Models;

namespace Yearlight.Battle.View;

/// <summary>A fighter's shadow on the floor. The player may have switched shadows off.</summary>
public sealed class ShadowObject : Component
{
    private bool _shadowSetEnable;

    protected override void Created()
    {
        _shadowSetEnable = GlobalModel.I.gameSettingModel.shadow;
        Owner.ActiveSelf = _shadowSetEnable;
    }

    public void SetEnable(bool v)
    {
        if (_shadowSetEnable) Owner.ActiveSelf = v;
    }
}
