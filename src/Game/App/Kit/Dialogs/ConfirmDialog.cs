using Yearlight.App.Kit.Focus;
using Yearlight.Engine.Models;
using Yearlight.Engine.Sound;

namespace Yearlight.App.Kit.Dialogs;

/// <summary>Asks yes or no.</summary>
public sealed class ConfirmDialog : ChoiceDialog
{
    private const float Width = 560, TextTop = 100, Below = 150, CostRoom = 40;

    private readonly Text _text;
    private readonly AdContinueBtn _cost;

    public ConfirmDialog() : base(Width, 300, "请确认", 180, new FocusBtnData("否", "N"), new FocusBtnData("是", "Y"))
    {
        _text = Add(new Text("", "body", "white", 0.5f) { UpAlign = 1 }.At(50, TextTop, Width - 100, 0));
        _cost = Add(new AdContinueBtn());
        _cost.Anchor = new(0.5f, 0);
        _cost.Position = new(0, 120);
    }

    public ConfirmParamVO param { get; set; } = new();

    public override (MenuKey Key, string What)[] KeyHints => [.. base.KeyHints, (MenuKey.Cancel, param.noBtnLabel)];

    public override void BeforeShow()
    {
        _text.Content = param.message;
        Label(0, param.noBtnLabel);
        Label(1, param.yesBtnLabel);
        _cost.SetIsActive(param.needTicket);
        _cost.adsEventId = param.adsEventId;
        SetHeight(TextTop + _text.TextSize.Y + Below + (param.needTicket ? CostRoom : 0));
        focusBtnScroller.Focus(param.defaultSelectYes ? 1 : 0);
    }

    protected override bool IsForBoth => true;

    public override void renderInput()
    {
        base.renderInput();
        if (!isActive || !IsCancelled(menuInput)) return;
        param.onCancel?.Invoke();
        Close();
    }

    protected override void Answer(string value)
    {
        if (!isActive) return;
        if (value == "Y")
        {
            GlobalAudioCtrl.I?.SFX(UISound.CONFRIM);
            ConfirmParamVO asked = param;
            _cost.doContinuce(paid => OnPaid(asked, paid));
        }
        else
        {
            param.onCancel?.Invoke();
            Close();
        }
    }

    /// <summary>
    /// Who has not paid may choose again. The handler runs while the dialog is still open, so that a question it asks waits for its turn.
    /// </summary>
    private void OnPaid(ConfirmParamVO asked, bool paid)
    {
        if (!paid || asked != param || DialogManager.I?.IsShowingDialog(this) != true) return;
        asked.onConfirm?.Invoke();
        Close();
    }
}
