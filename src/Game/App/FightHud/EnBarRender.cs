using Yearlight.Fighters;

namespace Yearlight.App.FightHud;

/// <summary>Energy. It flickers when it runs low; once spent to nothing, another bar shows it until it is back.</summary>
public sealed class EnBarRender(Bar enBar, Bar enBarBack, Bar enBarOver)
{
    private const int LowEnergy = 30, FlickerSteps = 12;

    private Smoothing _enBarSmooth, _enBarBackSmooth;
    private int _blinkTime;

    public FighterMain? fighter { get; set; }

    /// <summary>One step of 1/60 s.</summary>
    public void render()
    {
        if (fighter?.runData is not { } run) return;
        float part = (float)run.energyPercent;
        enBar.ActiveSelf = enBarBack.ActiveSelf = !run.energyOver;
        enBarOver.ActiveSelf = run.energyOver;
        if (run.energyOver)
        {
            enBarOver.Value = enBar.Value = part;
            return;
        }
        enBar.Value = _enBarSmooth.Step(enBar.Value, part, 0.2f);
        enBarBack.Value = _enBarBackSmooth.Step(enBarBack.Value, part, 0.1f);
        if (run.energy >= (Fix64)LowEnergy) return;
        _blinkTime = (_blinkTime + 1) % FlickerSteps;
        enBar.ActiveSelf = _blinkTime != 0;
    }
}
