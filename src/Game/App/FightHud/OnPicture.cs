using Yearlight.Battle.View.Cameras;
using Yearlight.Engine.Events;
using Yearlight.Engine.Models;

namespace Yearlight.App.FightHud;

/// <summary>As large as the picture of the fight, which the player's choice of proportions leaves in the window. All on it shrinks where the picture is narrow.</summary>
public abstract class OnPicture : UiNode
{
    private Vector2 _fitted;

    protected override void Started() => UIEvent.listen(OnUIEvent);

    protected override void Destroyed() => UIEvent.unListen(OnUIEvent);

    protected override void Arrange()
    {
        if (_fitted != UiHost.I.CanvasSize) updateScreenRatio();
    }

    private void updateScreenRatio()
    {
        _fitted = UiHost.I.CanvasSize;
        Area picture = ScreenRatio.Viewport(GlobalModel.I.gameSettingModel.screenRatio, _fitted);
        float scale = MathF.Min(1, _fitted.X * picture.Width / Canvas.Standard.X);
        (Size, Scale) = (_fitted * new Vector2(picture.Width, picture.Height) / scale, new(scale));
    }

    private void OnUIEvent(UIEventType type)
    {
        if (type == UIEventType.SETTING_UPDATE) updateScreenRatio();
    }
}
