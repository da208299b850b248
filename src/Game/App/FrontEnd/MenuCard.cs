using Yearlight.App.Kit;
using Yearlight.Platform.Tweening;

namespace Yearlight.App.FrontEnd;

/// <summary>A card of a sub-menu: fighters, a name and a line about it.</summary>
public sealed class MenuCard : MenuBtn
{
    private const float Height = 400, PictureHeight = 303, Rise = 10;

    private static readonly Colour Lamp = Theme.Current.Colour("lamp"), Ink = Theme.Current.Colour("ink");

    /// <summary>One alone; two who face each other; two who look over the shoulders of a third.</summary>
    private static readonly Place[][] Places =
    [
        [new(0.5f, 24, 440)],
        [new(0.3f, 14, 360), new(0.7f, 70, 360, LooksLeft: true)],
        [new(0.26f, 6, 370, LooksLeft: true), new(0.74f, 6, 370), new(0.5f, 76, 410)],
    ];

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
        for (int i = 0; i < fighters.Length; i++) window.Add(Fighter(fighters[i], Places[fighters.Length - 1][i], width));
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

    private static Portrait Fighter(string id, Place place, float width) =>
        new Portrait(width * place.Middle, place.Top, place.Height) { Scale = new(place.LooksLeft ? -1 : 1, 1) }.Of("AVR_" + id);

    /// <param name="Middle">Of the head, as a part of the card's width.</param>
    private readonly record struct Place(float Middle, float Top, float Height, bool LooksLeft = false);

    /// <summary>The ground of the name, with the card's cut corner.</summary>
    private sealed class CardCaption(Func<Colour> colour) : UiNode
    {
        protected override void Paint(UiPainter painter)
        {
            (float left, float right, float top) = (Corner.X + 3, Corner.X + Size.X - 3, -Corner.Y - 306);
            painter.Fill(new(left, top), new(right, top), new(right, top - 71), new(left, top - 71), colour());
            painter.Fill(new(left, top - 71), new(right, top - 71), new(right - 11, top - 91), new(left, top - 91), colour());
        }
    }
}
