using Yearlight.App.Kit.Focus;
using Yearlight.Engine.Models;
using Yearlight.Engine.Sound;

namespace Yearlight.App.Kit.Dialogs;

/// <summary>A dialog that is answered with one of a row of buttons.</summary>
public abstract class ChoiceDialog : DialogBase
{
    private const float ButtonHeight = 52, ButtonsY = 66, Gap = 60;

    private readonly FocusBtnImg[] _buttons;

    protected ChoiceDialog(float width, float height, string title, float buttonWidth, params FocusBtnData[] answers) : base(width, height, title)
    {
        focusBtnScroller = Add(new FocusBtnScroller());
        focusBtnScroller.Anchor = new(0.5f, 0);
        focusBtnScroller.Position = new(0, ButtonsY);
        focusBtnScroller.Size = new(width, ButtonHeight);
        float first = -(answers.Length - 1) / 2f * (buttonWidth + Gap);
        _buttons = [.. answers.Select((answer, i) =>
            focusBtnScroller.Content.Add(new FocusBtnImg(answer.label, answer.value).Sized(buttonWidth, ButtonHeight).Middle(first + i * (buttonWidth + Gap) - 8)))];
        focusBtnScroller.onBtnSelect += data => Answer(data?.value ?? "");
    }

    public override (MenuKey Key, string What)[] KeyHints => [(MenuKey.LeftRight, "选择"), (MenuKey.Confirm, "确定")];

    protected FocusBtnScroller focusBtnScroller { get; }

    protected abstract void Answer(string value);

    public override void renderInput()
    {
        bool left = menuInput.Left(), right = menuInput.Right(), confirm = menuInput.Confirm();
        if (left || right)
        {
            GlobalAudioCtrl.I?.SFX(UISound.SELECT);
            if (left) focusBtnScroller.FocusPrev();
            else focusBtnScroller.FocusNext();
        }
        if (confirm) focusBtnScroller.SelectFocused();
    }

    protected void Label(int button, string label) => _buttons[button].SetData(new FocusBtnData(label, _buttons[button].GetValue() ?? ""));
}
