using Yearlight.Fighters;

namespace Yearlight.App.FightHud;

/// <summary>The super gauge: three segments of 100 that fill from the first up and drain from the last down, one at a time.</summary>
public sealed class QiBarRender(Bar[] qiBars, Bar[] qiBarBacks, Image qiBarMaxImage, Image[] icons)
{
    private const float BlinkSeconds = 0.1f;

    private FighterMain? _fighter;
    private Smoothing _barSmooth, _barSmoothBack;       // the segments share them, because only one moves at a time
    private float _qiMaxGap;
    private bool _isFull, _warned;

    public void setFighter(FighterMain? fighter)
    {
        _fighter = fighter;
        _warned = false;
        if (fighter?.runData is { } run) setQi((float)run.qi, smooth: false);
    }

    /// <summary>One step of 1/60 s.</summary>
    public void renderQi()
    {
        if (_fighter?.runData is { } run)
        {
            setQi((float)run.qi, smooth: true);
            return;
        }
        if (!_warned) Log.Warning("QiBarRender.renderQi :: _fighter or _fighter.runData is null");
        _warned = true;
    }

    /// <summary>How full a segment still looks: what was spent fades behind it.</summary>
    public float getBarScale(int segment) => qiBarBacks[segment].Value;

    /// <summary>Three full segments glow on and off.</summary>
    public void renderBlink(float seconds)
    {
        if (!_isFull) return;
        _qiMaxGap += seconds;
        if (_qiMaxGap < BlinkSeconds) return;
        _qiMaxGap = 0;
        qiBarMaxImage.IsShown = !qiBarMaxImage.IsShown;
    }

    private void setQi(float qi, bool smooth)
    {
        _isFull = false;
        switch (qi)
        {
            case >= 300:
                _isFull = setBarScale(0, 1, smooth) && setBarScale(1, 1, smooth) && setBarScale(2, 1, smooth);
                break;
            case >= 200:
                setBarScale(0, 1, smooth);
                setBarScale(1, 1, smooth);
                setBarScale(2, (qi - 200) / 100, smooth);
                break;
            case >= 100:
                if (setBarScale(2, 0, smooth)) setBarScale(1, (qi - 100) / 100, smooth);
                setBarScale(0, 1, smooth);
                break;
            default:
                if (setBarScale(2, 0, smooth) && setBarScale(1, 0, smooth)) setBarScale(0, qi / 100, smooth);
                break;
        }
        if (!_isFull) qiBarMaxImage.IsShown = false;
        int marks = Math.Min(3, (int)(qi / 100));
        for (int i = 0; i < icons.Length; i++) icons[i].ActiveSelf = i < marks;
    }

    /// <summary>Whether the segment was already there.</summary>
    private bool setBarScale(int segment, float value, bool smooth)
    {
        Bar front = qiBars[segment], back = qiBarBacks[segment];
        bool isDone = !smooth || front.Value == value;
        front.Value = smooth ? _barSmooth.Step(front.Value, value, 0.3f) : value;
        back.Value = smooth ? _barSmoothBack.Step(back.Value, value, 0.1f) : value;
        return isDone;
    }
}
