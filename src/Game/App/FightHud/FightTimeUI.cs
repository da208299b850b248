namespace Yearlight.App.FightHud;

/// <summary>The lamp in the middle that holds the clock.</summary>
public sealed class FightTimeUI : UiNode
{
    private readonly NumText _text = new("time", 2, 31);
    private readonly Image _ulimate = new("time-endless");

    public FightTimeUI()
    {
        Size = new(112, 112);
        Add(new Image("timer"));
        Add(_text).At(56, 63);
        Add(_ulimate).At(25, 44);
        setTimeEnab(true);
    }

    /// <summary>False: no time limit.</summary>
    public void setTimeEnab(bool enable) => (_text.ActiveSelf, _ulimate.ActiveSelf) = (enable, !enable);

    public void setTime(int seconds) => _text.number = seconds;
}
