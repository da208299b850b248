using Yearlight.Engine.Events;

namespace Yearlight.App.Kit.Dialogs;

/// <summary>The price of a dialog's yes: a ticket, or a video for who has none.</summary>
public sealed class AdContinueBtn : UiNode
{
    private readonly UiNode ico_ticket, ico_ads;
    private readonly Text txt_ticket;

    public AdContinueBtn()
    {
        Size = new(300, 28);
        ico_ticket = Add(new UiNode().Filling());
        ico_ticket.Add(new Text("需要 1 张", "note", "mist", 1).At(128, 14));
        ico_ticket.Add(new Image("icon-ticket").At(134, 0, 28, 28));
        txt_ticket = ico_ticket.Add(new Text("", "note", "lamp").At(170, 14));
        ico_ads = Add(new UiNode().Filling());
        ico_ads.Add(new Text("需要看一段灯影", "note", "mist", 1).At(190, 14));
        ico_ads.Add(new Image("icon-video").At(198, 0, 28, 28));
    }

    /// <summary>What a watched video is counted as.</summary>
    public string? adsEventId { get; set; }

    /// <summary>The dialog's yes has a price.</summary>
    public bool isActive { get; private set; }

    private static IDialogPrice? Price => GameHost.I.Find<IDialogPrice>();

    public void SetIsActive(bool active)
    {
        isActive = active;
        updateUI();
    }

    /// <summary>Takes the price. Without it the player is told, and the answer is no.</summary>
    public void doContinuce(Action<bool> callback)
    {
        if (isActive && Price is { } price) price.Take(adsEventId, callback);
        else callback(!isActive);
    }

    protected override void Started()
    {
        updateUI();
        UIEvent.listen(onUIUpdate);
    }

    protected override void Destroyed() => UIEvent.unListen(onUIUpdate);

    private void onUIUpdate(UIEventType type)
    {
        if (type == UIEventType.TRY_TICKET_UPDATE) updateUI();
    }

    private void updateUI()
    {
        int tickets = Price?.Tickets ?? 0;
        (ico_ticket.ActiveSelf, ico_ads.ActiveSelf) = (isActive && tickets > 0, isActive && tickets <= 0);
        txt_ticket.Content = $"（现有 {tickets} 张）";
    }
}
