using Yearlight.Engine.Events;
using Yearlight.Platform.Tweening;
using Yearlight.Player;
using Yearlight.Player.Profile;

namespace Yearlight.App.Results;

/// <summary>The player's level, experience and ghost, and how the bar runs from where it was to where it is.</summary>
public sealed class LevelPanel : UiNode
{
    private const float OneWay = 1, EachHalf = 0.5f, BarLength = 300;

    private readonly Text lvText, expText, moneyText;
    private readonly Image expBar;
    private int _beforeLv;
    private float _beforeExpPercent;
    private bool _isOpen;
    private Tween? _running;

    public LevelPanel()
    {
        Size = new(620, 40);
        lvText = Add(new Text("", "menu", "lamp").At(0, 20));
        Add(new Image("exp").At(64, 14, BarLength, 12));
        expBar = Add(new Image("exp-fill").At(64, 14, BarLength, 12));
        expText = Add(new Text("", "tag", "bone", 1).At(496, 20));
        Add(new Image("icon-ghost").At(516, 8, 24, 24));
        moneyText = Add(new Text("", "tag", "bone").At(546, 20));
    }

    private static PlayerModel Player => PlayerCtrl.I.playerModel;

    /// <summary>Where the player stood before the game was paid.</summary>
    public void Remember(int beforeLv, float beforeExpPercent)
    {
        (_beforeLv, _beforeExpPercent) = (beforeLv, beforeExpPercent);
        lvText.Content = "L" + beforeLv;
        expBar.Part = beforeExpPercent;
    }

    /// <summary>Runs the bar to where the player is now: through the whole level when he has reached a new one.</summary>
    public void ShowBottom()
    {
        _isOpen = true;
        lvText.Content = "L" + Player.level;
        expText.Content = $"{Player.exp}/{Player.nextExp}";
        moneyText.Content = $"{Player.ghost}";
        _running?.Kill();
        if (Player.level == _beforeLv) _running = Run(_beforeExpPercent, Player.expPercent, OneWay);
        else _running = Run(_beforeExpPercent, 1, EachHalf).OnEnd(() => _running = Run(0, Player.expPercent, EachHalf));
        (_beforeLv, _beforeExpPercent) = (Player.level, Player.expPercent);         // what is paid later goes on from here
    }

    protected override void Started() => UIEvent.listen(OnUIEvent);

    protected override void Destroyed() => UIEvent.unListen(OnUIEvent);

    private Tween Run(float from, float to, float seconds) => Tweens.Run(this, seconds, from, to, part => expBar.Part = part);

    private void OnUIEvent(UIEventType type)
    {
        if (!_isOpen) return;
        if (type == UIEventType.EXP_UPDATE) ShowBottom();
        else if (type == UIEventType.GHOST_UPDATE) moneyText.Content = $"{Player.ghost}";
    }
}
