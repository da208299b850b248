using Yearlight.App.Kit.Focus;
using Yearlight.App.Kit.Pages;
using Yearlight.Data.Player;
using Yearlight.Platform.Tweening;
using Yearlight.Player.Activities.SignIn;

namespace Yearlight.Ui.Activities.SignIn;

/// <summary>One lamp of the seven, and what it pays.</summary>
public sealed class Day7SignItemUI : PointedBtn
{
    private const float Width = 134, LastWidth = 168, Height = 330, Rise = 10;

    private readonly UiNode _body;
    private readonly Image _frame, _lamp, _icon, _choice, gettedIcon, _video;
    private readonly Text textDay, textName, _label;

    public Day7SignItemUI(int day, RewardVO reward)
    {
        (this.day, this.reward) = (day, reward);
        float width = day == Day7Track.Days ? LastWidth : Width, middle = width / 2;
        Size = new(width, Height);
        _body = Add(new UiNode().Sized(width, Height));
        _frame = _body.Add(new Image("card").Filling());
        Vector2 lamp = new Vector2(66, 105) * (day == Day7Track.Days ? 0.88f : 0.8f);
        _lamp = _body.Add(new Image("lamp-off").At(middle - lamp.X / 2, 101 - lamp.Y, lamp.X, lamp.Y));
        textDay = _body.Add(new Text($"第{day}天", "button", "white", 0.5f).At(middle, 122));
        _icon = _body.Add(new Image(reward.rewardType.Icon()).At(middle - 30, 146, 60, 60));
        textName = _body.Add(new Text(reward.Caption(), "tag", "bone", 0.5f) { MaxWidth = width - 16 }.At(middle, 228));
        gettedIcon = _body.Add(new Image("icon-ready").At(middle - 20, 262, 40, 40));
        _choice = _body.Add(new Image("choice").At(14, 264, width - 28, 42));
        _video = _body.Add(new Image("icon-video").At(middle - 42, 272, 26, 26));
        _label = _body.Add(new Text("", "button", "white", 0.5f).At(middle, 285));
    }

    public int day { get; }

    public RewardVO reward { get; }

    public SignState state { get; private set; }

    public void setState(SignState s)
    {
        state = s;
        bool isLit = s == SignState.Claimed, isOpen = s is SignState.Available or SignState.Makeup;
        _lamp.Show(isLit ? "lamp-on" : "lamp-off");
        gettedIcon.ActiveSelf = isLit;
        _icon.Alpha = isLit ? 0.45f : 1;
        textName.Colour = Theme.Current.Colour(isLit ? "mist" : "bone");
        _video.ActiveSelf = s == SignState.Makeup;
        _choice.Show(s == SignState.Available ? "choice-lit" : "choice").ActiveSelf = isOpen;
        _label.Content = s switch { SignState.Wait => "未到", SignState.Available => "点灯", SignState.Makeup => "补签", _ => "" };
        _label.At(Size.X / 2 + (s == SignState.Makeup ? 14 : 0), 285);
        _label.Colour = Theme.Current.Colour(s switch { SignState.Wait => "mist", SignState.Available => "ink", _ => "white" });
        ShowFrame();
    }

    /// <summary>The lamp flares up.</summary>
    public void Light()
    {
        _lamp.Scale = new(1.6f);
        _lamp.ScaleTo(1, 0.5f).With(Ease.OutElastic);
    }

    protected override void UpdateByFocus(bool v)
    {
        _body.MoveYTo(v ? Rise : 0, 0.12f).With(Ease.OutBack);
        ShowFrame();
    }

    private void ShowFrame()
    {
        _frame.Show(HasFocus ? "card-focus" : state == SignState.Claimed ? "card-done" : "card");
        textDay.Colour = Theme.Current.Colour(HasFocus ? "flame" : state == SignState.Claimed ? "mist" : "white");
    }
}
