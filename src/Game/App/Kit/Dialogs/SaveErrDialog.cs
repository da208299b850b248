using Yearlight.App.Kit.Focus;

namespace Yearlight.App.Kit.Dialogs;

/// <summary>A save did not reach the account: try again, log in anew, or leave it for later.</summary>
public sealed class SaveErrDialog : ChoiceDialog
{
    private readonly Text _text, _note;

    public SaveErrDialog() : base(600, 300, "保存失败", 200, new FocusBtnData("重试", "RETRY"), new FocusBtnData("重新登录", "RE_LOGIN"))
    {
        _text = Add(new Text("", "body", "white", 0.5f).At(50, 84, 500, 70));
        _note = Add(new Text("", "note", "bone", 0.5f).At(300, 168));
    }

    public override (MenuKey Key, string What)[] KeyHints => [.. base.KeyHints, (MenuKey.Cancel, "稍后")];

    /// <param name="isKept">The save lies on this machine until the account can have it.</param>
    public void SetMessage(string message, bool isKept = true)
    {
        _text.Content = message;
        _note.Content = isKept ? "进度留在本机，连上后会自动送到账号。" : "本机也无法保存，关闭游戏会失去这段进度。";
    }

    public override void BeforeShow() => focusBtnScroller.Focus(0);

    /// <summary>The save goes on waiting and goes out by itself, so the player may go on without an answer.</summary>
    public override void renderInput()
    {
        base.renderInput();
        if (isActive && IsCancelled(menuInput)) Close();
    }

    protected override void Answer(string value)
    {
        ISaveRescue rescue = GameHost.I.Get<ISaveRescue>();
        Close();
        if (value == "RETRY") rescue.saveGame();
        else rescue.reLogin();
    }
}
