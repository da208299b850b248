using Yearlight.App.Kit.Effects;
using Yearlight.Data.Challenge;
using Yearlight.Modes.Challenge.Waves;

namespace Yearlight.Modes.Challenge.Hud;

/// <summary>Which wave it is, and how soon the next one comes. Where a number of enemies decides, it counts them instead.</summary>
public sealed class WaveIndicator : UiNode
{
    private const string wavePrefix = "波次", enemyPrefix = "敌人";
    private const float Unknown = 0.01f, Bounce = 0.5f;

    private readonly Text waveText;
    private readonly Image waveBar;
    private ChallengeStageCtrl? _stageCtrl;
    private (int, int) _shown;

    public WaveIndicator()
    {
        Size = new(180, 62);
        Add(new Image("score").Filling());
        waveText = Add(new Text("", "label", "white", 0.5f).At(92, 20));
        Add(new Image("exp").At(30, 40, 124, 10));
        waveBar = Add(new Image("exp-fill").At(30, 40, 124, 10));
    }

    public void Init(ChallengeStageCtrl stageCtrl)
    {
        _stageCtrl = stageCtrl;
        UpdateDisplay();
    }

    public void UpdateDisplay()
    {
        if (_stageCtrl is not { } stage) return;
        if (stage.GetStageData() is { stageType: ChallengeStageType.TimeLimitKill } data) ShowKills(data);
        else ShowWave(stage);
    }

    private void ShowKills(ChallengeStageData stage)
    {
        int beaten = Math.Min(stage.killCount, stage.targetKillCount);         // some still fall after the victory
        Show(enemyPrefix, beaten, stage.targetKillCount);
        waveBar.Part = beaten / (float)stage.targetKillCount;
    }

    private void ShowWave(ChallengeStageCtrl stage)
    {
        Show(wavePrefix, stage.GetCurrentWaveIndex(), stage.GetTotalWaveCount());
        float total = stage.GetWaveTotalTime();
        waveBar.Part = total <= 0 ? Unknown : MathF.Min(1 - stage.GetNextWaveTime() / total, 1);
    }

    private void Show(string prefix, int number, int of)
    {
        if (_shown == (number, of)) return;
        _shown = (number, of);
        waveText.Content = $"{prefix} {number}/{of}";
        UIEffectUtil.Pop(waveText, Bounce);
    }
}
