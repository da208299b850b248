using Yearlight.App.Kit.Focus;

namespace Yearlight.Ui.Online;

/// <summary>A text field that menu keys reach. Choosing it begins the typing.</summary>
public sealed class TypingBtn : FocusBtnBase
{
    public TypingBtn(string hint, string style = "label")
    {
        Field = Add(new TextField(hint, style).Filling());
        Field.PointerEntered += CallFocus;
    }

    public TextField Field { get; }

    public override void CallSelect()
    {
        base.CallSelect();
        Field.BeginTyping();
    }

    protected override void UpdateByFocus(bool v) => Field.IsLit = v;
}
