using Yearlight.App.Kit.Focus;
using Yearlight.Platform.Tweening;

namespace Yearlight.Ui.Activities.Gifts;

/// <summary>A card with an icon, a name and an amount.</summary>
public class GiftCard : PointedBtn
{
    protected const float Width = 200, Height = 230;
    private const float Rise = 8;

    private readonly Image _frame, _icon;
    private readonly UiNode _body;

    public GiftCard(string icon, string name)
    {
        Size = new(Width, Height);
        _body = Add(new UiNode().Sized(Width, Height));
        _frame = _body.Add(new Image("card").Filling());
        _icon = _body.Add(new Image(icon).At(Width / 2 - 36, 22, 72, 72));
        textLabel = _body.Add(new Text(name, "button", "white", 0.5f) { MaxWidth = Width - 20 }.At(Width / 2, 118));
        textAmount = _body.Add(new Text("", "label", "lamp", 0.5f) { MaxWidth = Width - 20 }.At(Width / 2, 148));
    }

    protected Text textLabel { get; }

    protected Text textAmount { get; }

    protected void Show(string icon, string name, string amount)
    {
        _icon.Show(icon);
        (textLabel.Content, textAmount.Content) = (name, amount);
    }

    /// <summary>What lies on the card moves with it.</summary>
    protected T AddToBody<T>(T node) where T : UiNode => _body.Add(node);

    protected override void UpdateByFocus(bool v)
    {
        _frame.Show(v ? "card-focus" : "card");
        _body.MoveYTo(v ? Rise : 0, 0.12f).With(Ease.OutBack);
    }
}
