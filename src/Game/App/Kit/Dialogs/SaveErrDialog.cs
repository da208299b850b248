using Yearlight.App.Kit.Focus;

namespace Yearlight.App.Kit.Dialogs;

/// <summary>A save did not reach the account: try again, log in anew, or leave it for later.</summary>
public sealed class SaveErrDialog : ChoiceDialog
{
    private readonly Text _text;

    public SaveErrDialog() : base(600, 300, "保存失败", 200, new FocusBtnData("重试", "RETRY"), new FocusBtnData("重新登录", "RE_LOGIN"))
    {
        _text = Add(new Text("", "body", "white", 0.5f).At(50, 84, 500, 70));
        Add(new Text("进度留在本机，连上后会自动送到账号。", "note", "bone", 0.5f).At(300, 168));
    }

    public override (MenuKey Key, string What)[] KeyHints => [.. base.KeyHints, (MenuKey.Cancel, "稍后")];

    public void SetMessage(string message) => _text.Content = message;

    public override void BeforeShow() => focusBtnScroller.Focus(0);

    /// <summary>The save waits on this machine and goes out by itself, so the player may go on without an answer.</summary>
    public override void renderInput()
    {
        base.renderInput();
        if (isActive && IsCancelled(menuInput!)) Close();
    }

    protected override void Answer(string value)
    {
        ISaveRescue rescue = GameHost.I.Get<ISaveRescue>();
        Close();
        if (value == "RETRY") rescue.saveGame();
        else rescue.reLogin();
    }
}
