using Yearlight.Fighters;

namespace Yearlight.App.FightHud;

/// <summary>The ghost steps that are left: two marks that fill, and a third one for who has more.</summary>
public sealed class GhostStepUI : UiNode
{
    private const float PlusFrom = 1.5f;

    private readonly Image[] _marks = new Image[2], _backs = new Image[2];
    private readonly Image _plus;
    private Smoothing _barSmooth, _barSmoothBack;

    public GhostStepUI()
    {
        for (int i = 0; i < _marks.Length; i++)
        {
            Add(new Image("step")).At(i * 42, 0);
            _backs[i] = Add(new Image("step-on") { Alpha = 0.4f }).At(i * 42, 0);           // trails behind what was spent
            _marks[i] = Add(new Image("step-on")).At(i * 42, 0);
        }
        _plus = Add(new Image("step-plus")).At(86, 0);
    }

    public FighterMain? fighter { get; set; }

    /// <summary>One step of 1/60 s.</summary>
    public void render()
    {
        if (fighter?.runData is not { } run) return;
        _plus.ActiveSelf = (float)run.qiGhostPlus >= PlusFrom;
        float ghost = (float)run.qiGhost;
        for (int i = 0; i < _marks.Length; i++)
        {
            float part = Math.Clamp(ghost / 100 - i, 0, 1);
            _marks[i].Part = _barSmooth.Step(_marks[i].Part, part, 0.3f);
            _backs[i].Part = _barSmoothBack.Step(_backs[i].Part, part, 0.1f);
        }
    }
}
