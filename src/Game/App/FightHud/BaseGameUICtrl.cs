using Yearlight.App.Kit;
using Yearlight.Battle.View;
using Yearlight.Battle.View.Cameras;
using Yearlight.Engine.Events;
using Yearlight.Engine.Models;
using Yearlight.Fighters;

namespace Yearlight.App.FightHud;

/// <summary>What lies over a fight, kept within the picture that the player's choice of proportions leaves.</summary>
public abstract class BaseGameUICtrl : UiNode, IGameUICtrl
{
    private Vector2 _fitted;

    protected BaseGameUICtrl() => this.Filling();

    public abstract void hideBar(bool animate);

    public abstract void showBar(bool animate);

    public abstract void showHits(FighterMain? fighter, int hits);

    public abstract void ShowSpWord(FighterMain? fighter, SpWordType type);

    protected override void Started()
    {
        UIEvent.listen(OnUIEvent);
        LoadAhead.AllOf(this);          // words and digits are there when they are needed for the first time
    }

    protected override void DisplayFrame()
    {
        if (_fitted != Size) updateScreenRatio();
    }

    protected override void Destroyed() => UIEvent.unListen(OnUIEvent);

    private void updateScreenRatio()
    {
        _fitted = Size;
        float width = Size.X * ScreenRatio.Viewport(GlobalModel.I.gameSettingModel.screenRatio, Size).Width;
        Scale = new Vector2(MathF.Min(1, width / Canvas.Standard.X));
    }

    private void OnUIEvent(UIEventType type)
    {
        if (type == UIEventType.SETTING_UPDATE) updateScreenRatio();
    }
}
