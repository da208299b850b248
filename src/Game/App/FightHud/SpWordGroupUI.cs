using Yearlight.Battle.View;
using Yearlight.Platform.Tweening;

namespace Yearlight.App.FightHud;

/// <summary>The special words of one side, of which one shows at a time.</summary>
public sealed class SpWordGroupUI : UiNode
{
    private const float Small = 0.1f;

    private readonly Dictionary<SpWordType, Image> _words = new()
    {
        [SpWordType.BREAK_DEFENSE] = new Image("special-break"),
        [SpWordType.COUNTER] = new Image("special-counter"),
        [SpWordType.JUST_DEFENSE] = new Image("special-just"),
    };

    private Tween? _tween;

    public SpWordGroupUI()
    {
        Size = new(170, 84);
        foreach (Image word in _words.Values) Add(word.Hidden());
    }

    /// <summary>Seconds to grow, to stay and to shrink.</summary>
    public float GrowSeconds { get; init; } = 0.35f;

    public float hold { get; init; } = 0.9f;

    public float ShrinkSeconds { get; init; } = 0.2f;

    public void Show(SpWordType type)
    {
        hideWords();
        if (!_words.TryGetValue(type, out Image? word)) return;
        word.ActiveSelf = true;
        word.Scale = new(Small);
        _tween = Resize(word, Small, 1, GrowSeconds).With(Ease.InOutBack).OnEnd(() =>
            _tween = Resize(word, 1, Small, ShrinkSeconds).With(Ease.OutFlash).After(hold).OnEnd(hideWords));
    }

    private Tween Resize(Image word, float from, float to, float seconds) =>
        Tweens.Run(this, seconds, from, to, size => word.Scale = new Vector2(size));

    private void hideWords()
    {
        _tween?.Kill();
        foreach (Image word in _words.Values) word.ActiveSelf = false;
    }
}
