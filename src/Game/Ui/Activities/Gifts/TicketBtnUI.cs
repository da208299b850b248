using Yearlight.App.Kit.Pages;
using Yearlight.Data.Player;
using Yearlight.Engine.Events;
using Yearlight.Player;
using Yearlight.Player.Ads;
using Yearlight.Player.Rewards;
using Yearlight.Ui.Activities.Ads;

namespace Yearlight.Ui.Activities.Gifts;

/// <summary>How many tickets the player has, and one more for a video.</summary>
public sealed class TicketBtnUI : GiftCard
{
    public TicketBtnUI() : base(RewardType.TryTicket.Icon(), RewardType.TryTicket.Name())
    {
        AddToBody(new VideoTag(AdsCDTag.ADD_TICKET)).At(30, 176);
        UIEvent.listen(onUpdateTicketNum);
        onUpdateTicketNum(UIEventType.TRY_TICKET_UPDATE);
    }

    public override void CallSelect()
    {
        base.CallSelect();
        RewardAction.WatchAddTryTicket(needConfirm: false);
    }

    protected override void Destroyed()
    {
        UIEvent.unListen(onUpdateTicketNum);
        base.Destroyed();
    }

    private void onUpdateTicketNum(UIEventType type)
    {
        if (type == UIEventType.TRY_TICKET_UPDATE) textAmount.Content = $"现有 {PlayerCtrl.I.playerModel.tryTicket} 张";
    }
}
