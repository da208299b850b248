using Yearlight.Engine.Models;
using Yearlight.Platform.Drawing.Figures;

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

    /// <summary>It falls as the light of the stage has it.</summary>
    protected override void Enabled()
    {
        if (GameCtrl.I?.spritesCtrl?.map is not { mapSprite: { } stage } map || Owner.Get<FigureShadow>() is not { } shadow) return;
        shadow.Follow(stage.Light);
        shadow.Floor = (float)map.mapFloorY;
    }

    public void SetEnable(bool v)
    {
        if (_shadowSetEnable) Owner.ActiveSelf = v;
    }
}
