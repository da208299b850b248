using Yearlight.Engine.Models;
using Yearlight.Fighters;

namespace Yearlight.App.FightHud;

/// <summary>Life: the front bar follows the fighter, the back bar keeps what was lost until the blows end.</summary>
public sealed class HpBarRender(Bar hpBar, Bar hpBarBack, Text hpTxt, Text hpLoseTxt)
{
    private const float BlinkSeconds = 0.1f, BlinkAlpha = 0.8f;

    private FighterMain? _fighter;
    private Smoothing _hpBarSmooth, _hpBarBackSmooth;
    private float _hpBarTargetScale = 1, _lowHpbarGap;
    private bool _hpBarMoving, _warned;

    /// <summary>Both bars jump to the fighter's life.</summary>
    public void setFighter(FighterMain? fighter)
    {
        _fighter = fighter;
        _warned = false;
        if (fighter?.runData is { } run) hpBar.Value = hpBarBack.Value = _hpBarTargetScale = (float)run.hpPercent;
    }

    /// <summary>One step of 1/60 s.</summary>
    public void render()
    {
        if (_fighter?.runData is not { } run)
        {
            if (!_warned) Log.Warning("HpBarRender.renderHp :: _fighter or _fighter.runData is null");
            _warned = true;
            return;
        }
        float part = (float)run.hpPercent;
        hpBar.Value = _hpBarSmooth.Step(hpBar.Value, part, 0.1f);
        renderHpBack(part, _fighter.state.Hurting());
    }

    /// <summary>What follows display time: the texts and the blinking of a low bar.</summary>
    public void renderTexts(float seconds)
    {
        if (_fighter?.runData is not { } run) return;
        if (hpTxt.ActiveSelf) hpTxt.Content = UiNumbers.Text((int)run.hp);
        if (hpLoseTxt.ActiveSelf) hpLoseTxt.Content = run.losingHp > Fix64.Zero ? UiNumbers.Negative((int)run.losingHp) : "";
        renderLowHp((float)run.hpPercent, seconds);
    }

    private void renderHpBack(float part, bool isHurting)
    {
        if (isHurting)
        {
            if (_hpBarMoving) hpBarBack.Value = _hpBarTargetScale;
            _hpBarMoving = false;
            return;
        }
        _hpBarTargetScale = part;
        _hpBarMoving = hpBarBack.Value > part;
        if (_hpBarMoving) hpBarBack.Value = _hpBarBackSmooth.Step(hpBarBack.Value, part, 0.05f);
        else if (hpBarBack.Value < part) hpBarBack.Value = hpBar.Value;
    }

    private void renderLowHp(float part, float seconds)
    {
        _lowHpbarGap += seconds;
        if (_lowHpbarGap < BlinkSeconds) return;
        _lowHpbarGap = 0;
        bool isLow = part <= GlobalModel.I.gameConfigModel.lowHpPercent;
        hpBar.Show(isLow ? "hp-low" : "hp-fill");
        hpBar.Alpha = isLow && hpBar.Alpha == 1 ? BlinkAlpha : 1;
    }
}
