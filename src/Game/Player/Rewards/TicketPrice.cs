using Yearlight.App.Kit.Dialogs;
using Yearlight.Player.Ads;

namespace Yearlight.Player.Rewards;

/// <summary>Pays with the player's tickets, and with videos.</summary>
public sealed class TicketPrice : IDialogPrice
{
    public int Tickets => PlayerCtrl.I.playerModel.tryTicket;

    public void Take(string? eventId, Action<bool> callback)
    {
        if (Tickets > 0)
        {
            PlayerCtrl.I.playerModel.tryTicket--;
            callback(true);
            return;
        }
        RewardedVideo.PlayOnce(eventId, () => callback(true), () =>
        {
            callback(false);
            DialogManager.I?.Alert("加载广告失败，请稍候重试");
        });
    }
}
