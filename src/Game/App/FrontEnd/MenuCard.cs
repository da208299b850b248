using Yearlight.App.Kit;
using Yearlight.Platform.Tweening;

namespace Yearlight.App.FrontEnd;

/// <summary>A card of a sub-menu: fighters, a name and a line about it.</summary>
public sealed class MenuCard : MenuBtn
{
    private const float Height = 400, PictureHeight = 303, Rise = 10;

    private static readonly Colour Lamp = Theme.Current.Colour("lamp"), Ink = Theme.Current.Colour("ink");

    private readonly Image _frame;
    private readonly Text _name, _tip;
    private readonly UiNode _body;
    private Colour _caption = Ink;

    public MenuCard(MenuBtnType type, string label, string tip, float width, params string[] fighters) : base(type, label)
    {
        info = tip;
        Size = new(width, Height);
        _body = Add(new UiNode().Sized(width, Height));
        _frame = _body.Add(new Image("card").Filling());
        ClipBox window = _body.Add(new ClipBox().At(3, 3, width - 6, PictureHeight));
        for (int i = 0; i < fighters.Length; i++) window.Add(Fighter(fighters[i], i, fighters.Length, width));
        _body.Add(new CardCaption(() => _caption).Filling());
        _name = _body.Add(new Text(label, "heading", "bone", 0.5f) { MaxWidth = width - 20 }.At(width / 2, 334));
        _tip = _body.Add(new Text(tip, "note", "mist", 0.5f) { MaxWidth = width - 20 }.At(width / 2, 370));
    }

    protected override void ShowFocus(bool focused)
    {
        _frame.Show(focused ? "card-focus" : "card");
        _caption = focused ? Lamp : Ink;
        _name.Colour = Theme.Current.Colour(focused ? "ink" : "bone");
        _tip.Colour = Theme.Current.Colour(focused ? "wine" : "mist");
        _body.MoveYTo(focused ? Rise : 0, 0.12f).With(Ease.OutBack);
    }

    /// <summary>The last one stands in front, in the middle; the others look over his shoulders.</summary>
    private static Portrait Fighter(string id, int number, int count, float width)
    {
        bool isFront = number == count - 1;
        float side = isFront ? 0 : number % 2 == 0 ? -width * 0.24f : width * 0.24f;
        return new Portrait(width / 2 + side, isFront ? 24 : 6, isFront ? 440 : 380) { Scale = new(number == 0 && count > 1 ? -1 : 1, 1) }.Of("AVR_" + id);
    }

    /// <summary>The ground of the name, with the card's cut corner.</summary>
    private sealed class CardCaption(Func<Colour> colour) : UiNode
    {
        protected override void Paint(UiPainter painter)
        {
            (float left, float right, float top) = (Corner.X + 3, Corner.X + Size.X - 3, -Corner.Y - 306);
            painter.Fill(new(left, top), new(right, top), new(right, top - 70), new(left, top - 70), colour());
            painter.Fill(new(left, top - 70), new(right, top - 70), new(right - 12, top - 91), new(left, top - 91), colour());
        }
    }
}
