using Yearlight.Fighters;

namespace Yearlight.App.FightHud;

/// <summary>A cover over the assist's face that goes down while the assist gets ready.</summary>
public sealed class FZBarRender(Image cover, Image ready)
{
    private readonly float _full = cover.Size.Y;
    private float _lastQiPercent = -1;

    public FighterMain? fighter { get; set; }

    public void render()
    {
        if (fighter?.runData is not { } run || (float)run.qiFZPercent is var part && part == _lastQiPercent) return;
        _lastQiPercent = part;
        cover.Size = cover.Size with { Y = _full * (1 - part) };
        cover.IsShown = part < 1;
        ready.ActiveSelf = part >= 1;
    }
}
