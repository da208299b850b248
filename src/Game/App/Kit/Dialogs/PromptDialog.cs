using Yearlight.App.Kit.Focus;
using Yearlight.Engine.Models;
using Yearlight.Engine.Sound;

namespace Yearlight.App.Kit.Dialogs;

/// <summary>Asks for a text. Enter says yes while the player types, Escape leaves.</summary>
public sealed class PromptDialog : ChoiceDialog
{
    private const float Width = 600;

    private readonly Text _tip;
    private readonly TextField _inputField;
    private readonly AdContinueBtn _cost;

    public PromptDialog() : base(Width, 350, "提示", 180, new FocusBtnData("否", "N"), new FocusBtnData("是", "Y"))
    {
        _tip = Add(new Text("", "body", "bone", 0.5f).At(Width / 2, 98));
        _inputField = Add(new TextField().At(90, 126, 420, 60));
        _cost = Add(new AdContinueBtn().At(150, 202));
    }

    public delegate void PromptHandler(bool succ, string? input);

    public PromptParamVO param { get; set; } = new();

    public override (MenuKey Key, string What)[] KeyHints => [(MenuKey.Enter, "确定"), (MenuKey.Exit, "取消")];

    public override void BeforeShow()
    {
        Title = param.title ?? "";
        _tip.Content = param.tip ?? "";
        Label(0, param.noBtnLabel);
        Label(1, param.yesBtnLabel);
        _inputField.MaxLength = param.maxLength;
        if (!string.IsNullOrEmpty(param.defaultValue)) _inputField.Content = param.defaultValue;
        _cost.SetIsActive(param.needTicket);
        _cost.adsEventId = param.adsEventId;
        focusBtnScroller.Focus(param.defaultSelectYes ? 1 : 0);
    }

    public override void AfterShow()
    {
        base.AfterShow();
        _inputField.BeginTyping();
    }

    public override void renderInput()
    {
        base.renderInput();
        if (isActive && IsCancelled(menuInput)) Close();
    }

    /// <summary>In the next frame: the line still takes the letters of this one.</summary>
    protected override void Answer(string value) => GameHost.I.MainThread.Post(() => Decide(value));

    private void Decide(string value)
    {
        bool isYes = value == "Y", hasPrice = isYes && param.needTicket;
        if (!isActive || (hasPrice && string.IsNullOrWhiteSpace(_inputField.Content))) return;      // nobody pays for nothing
        if (isYes && !(hasPrice && _inputField.Content == param.defaultValue))                      // nor for what he has
        {
            GlobalAudioCtrl.I?.SFX(UISound.CONFRIM);
            _cost.doContinuce(OnPaid);
        }
        else
        {
            param.handler?.Invoke(false, null);
            Close();
        }
    }

    /// <summary>Who has not paid may choose again; what he typed stays.</summary>
    private void OnPaid(bool paid)
    {
        if (!paid || DialogManager.I?.IsShowingDialog(this) != true) return;
        param.handler?.Invoke(true, _inputField.Content);
        Close();
    }
}
