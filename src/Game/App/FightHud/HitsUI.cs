using Yearlight.Platform.Tweening;

namespace Yearlight.App.FightHud;

/// <summary>Counts the blows of a chain, from the second one on.</summary>
public sealed class HitsUI : UiNode
{
    private const float InSeconds = 0.14f, OutSeconds = 0.25f;

    private readonly NumText _text = new("hit", 2, 50);
    private readonly UiNode _group = new();
    private readonly UiClips _clips = new();
    private bool _showing;

    /// <param name="side">-1 the left edge, 1 the right one: where it slides out to.</param>
    public HitsUI(float side)
    {
        Size = new(230, 93);
        Add(_group).Filling();
        _group.AddAll(_text.At(56, 46), new Image("hit-word").At(116, 44));
        _clips["hits_in"] = new UiClip(InSeconds, time =>
        {
            float part = Ease.OutCubic.At(time / InSeconds);
            _group.Position = default;
            _group.Alpha = 1;
            _text.Scale = new(1.7f - 0.7f * part);
        });
        _clips["hits_out"] = new UiClip(OutSeconds, time =>
        {
            float part = Ease.InQuad.At(time / OutSeconds);
            _group.Position = new(side * 160 * part, 0);
            _group.Alpha = 1 - part;
        });
        Add(_clips);
        _group.Alpha = 0;
    }

    public void toggleByHits(int hits)
    {
        if (hits <= 0) hide();
        else if (hits > 1) show(hits);
    }

    public void show(int hits)
    {
        _text.number = hits;
        _clips.Play("hits_in");
        _showing = true;
    }

    public void hide()
    {
        if (!_showing) return;
        _showing = false;
        _clips.Play("hits_out");
    }
}
