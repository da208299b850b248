using Yearlight.App.Kit;
using Yearlight.Battle.View;
using Yearlight.Fighters;

namespace Yearlight.App.FightHud;

/// <summary>What lies over a fight.</summary>
public abstract class BaseGameUICtrl : OnPicture, IGameUICtrl
{
    /// <summary>Whatever is laid out about the bars, as wide as they are, from the picture's upper edge down.</summary>
    protected UiNode Board { get; } = new UiNode { Anchor = new(0.5f, 1) }.Around(0.5f, 1).Sized(Canvas.Standard.X, Canvas.Standard.Y);

    public abstract void hideBar(bool animate);

    public abstract void showBar(bool animate);

    public abstract void showHits(FighterMain? fighter, int hits);

    public abstract void ShowSpWord(FighterMain? fighter, SpWordType type);

    protected override void Started()
    {
        base.Started();
        LoadAhead.AllOf(this);          // words and digits are there when they are needed for the first time
    }
}
