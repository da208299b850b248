using Yearlight.App.Kit.Focus;

namespace Yearlight.App.Kit.Dialogs;

/// <summary>The save on this machine did not join the one of the account: try again, log out, or take the account's.</summary>
public sealed class SyncSaveErrDialog : ChoiceDialog
{
    private readonly Text _text;

    public SyncSaveErrDialog() : base(740, 300, "同步失败", 180, new FocusBtnData("重试", "RETRY"), new FocusBtnData("退出登录", "LOGOUT"), new FocusBtnData("放弃本地", "GIVEUP")) =>
        _text = Add(new Text("", "body", "white", 0.5f).At(50, 100, 640, 80));

    public void SetMessage(string message) => _text.Content = message;

    public override void BeforeShow() => focusBtnScroller.Focus(0);

    protected override void Answer(string value)
    {
        ISaveRescue rescue = GameHost.I.Get<ISaveRescue>();
        switch (value)
        {
            case "RETRY":
                Close();
                rescue.trySyncLocalSave();
                break;
            case "LOGOUT":
                rescue.logout(Close);
                break;
            case "GIVEUP":
                DialogManager.I?.Confirm("是否要放弃本地存档，使用线上存档？", () => GiveUp(rescue));
                break;
        }
    }

    private void GiveUp(ISaveRescue rescue)
    {
        Close();                            // first: an answer that is there at once shows this dialog again
        rescue.GiveupSyncLocalSave();
    }
}
