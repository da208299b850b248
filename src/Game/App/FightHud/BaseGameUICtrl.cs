using Yearlight.App.Kit;
using Yearlight.Battle.View;
using Yearlight.Battle.View.Cameras;
using Yearlight.Engine.Events;
using Yearlight.Engine.Models;
using Yearlight.Fighters;

namespace Yearlight.App.FightHud;

/// <summary>What lies over a fight: as large as the picture that the player's choice of proportions leaves in the window.</summary>
public abstract class BaseGameUICtrl : UiNode, IGameUICtrl
{
    private Vector2 _fitted;

    /// <summary>Whatever is laid out about the bars, as wide as they are, from the picture's upper edge down.</summary>
    protected UiNode Board { get; } = new UiNode { Anchor = new(0.5f, 1) }.Around(0.5f, 1).Sized(Canvas.Standard.X, Canvas.Standard.Y);

    public abstract void hideBar(bool animate);

    public abstract void showBar(bool animate);

    public abstract void showHits(FighterMain? fighter, int hits);

    public abstract void ShowSpWord(FighterMain? fighter, SpWordType type);

    protected override void Started()
    {
        UIEvent.listen(OnUIEvent);
        LoadAhead.AllOf(this);          // words and digits are there when they are needed for the first time
    }

    protected override void Arrange()
    {
        if (_fitted != UiHost.I.CanvasSize) updateScreenRatio();
    }

    protected override void Destroyed() => UIEvent.unListen(OnUIEvent);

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
