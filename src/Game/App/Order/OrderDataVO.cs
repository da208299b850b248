using Yearlight.App.Kit;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Assets;

namespace Yearlight.App.Order;

/// <summary>One place in a team's row.</summary>
public sealed class OrderDataVO
{
    public required FaceItemUI faceItem { get; init; }

    /// <summary>Says that the place is set, and which one it is.</summary>
    public required UiNode number { get; init; }

    public required UIFighter fighter { get; init; }

    public required Text Name { get; init; }

    /// <summary>Who stands there now.</summary>
    public FighterBaseParam? fighterBaseParam { get; private set; }

    public void Show(FighterBaseParam who)
    {
        if (fighterBaseParam != who) fighter.setAssetParam(ResUtils.GetFighterAsset(who));
        fighterBaseParam = who;
        faceItem.setFighter(who);
        Name.Content = who.fighterName;
        SetVisible(true);
    }

    public void SetVisible(bool visible) => faceItem.ActiveSelf = fighter.ActiveSelf = Name.ActiveSelf = visible;
}
