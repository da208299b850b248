using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.Platform.Loop;
using Yearlight.Player.Account.Requests;
using Yearlight.Player.Activities;
using Yearlight.Player.Ads.Analytics;

namespace Yearlight.Ui.Activities;

/// <summary>Takes a code and sends it in. What comes of it, the player is told by a message.</summary>
public sealed class RedeemUI : DialogBase
{
    private readonly RedeemCtrl redeemCtrl = new();
    private readonly TextField codeInput;

    public RedeemUI() : base(620, 330, "兑换奖励")
    {
        Add(new Text("输入兑换码，每个码只能用一次", "note", "bone", 0.5f).At(310, 100));
        codeInput = Add(new TextField("兑换码").At(90, 130, 440, 60));
        codeInput.Submitted += getRedeem;
        Add(new Button("兑换", "m", align: 0.5f).At(90, 226, 200, 52).OnClick(getRedeem));
        Add(new Button("关闭", "m", align: 0.5f).At(320, 226, 200, 52).OnClick(Close));
    }

    public override (MenuKey Key, string What)[] KeyHints => [(MenuKey.Enter, "兑换"), (MenuKey.Exit, "关闭")];

    public override void BeforeShow() => codeInput.Content = "";

    public override void AfterShow()
    {
        base.AfterShow();
        codeInput.BeginTyping();
    }

    public override void renderInput()
    {
        if (IsCancelled(menuInput)) Close();
    }

    /// <summary>While the game itself talks with the service, the code stays for another try.</summary>
    public void getRedeem()
    {
        if (OLRequest.I.requestUtil.isRequesting) return;
        string code = codeInput.Content.Trim();
        codeInput.Content = "";
        While("兑换中…", redeemCtrl.getRedeem(code, AnalyticsService.I.getChannelName())).Report("Redeeming a code");
    }
}
