namespace Yearlight.Modes.Challenge.Hud;

/// <summary>How the stage stands: its wave, and its clock if it has one.</summary>
public sealed class ChallengeHUD : UiNode
{
    private readonly WaveIndicator waveIndicator;
    private TimerDisplay? timerDisplay;
    private ChallengeStageCtrl? _stageCtrl;

    public ChallengeHUD()
    {
        Size = new(340, 64);
        waveIndicator = Add(new WaveIndicator().At(0, 0));
        timerDisplay = Add(new TimerDisplay().At(194, 10));
    }

    public void Init(ChallengeStageCtrl stageCtrl)
    {
        _stageCtrl = stageCtrl;
        waveIndicator.Init(stageCtrl);
        if (stageCtrl.GetStageData() is not { unLimitTime: true }) return;
        timerDisplay?.Destroy();
        timerDisplay = null;
    }

    public void Show() => ActiveSelf = true;

    public void Hide() => ActiveSelf = false;

    /// <summary>After the fight has moved on.</summary>
    public void UpdateHUD()
    {
        if (_stageCtrl is not { } stage) return;
        waveIndicator.UpdateDisplay();
        if (stage.GetStageData() is { } data) timerDisplay?.UpdateTime(MathF.Max(0, data.remainingTime));
    }
}
