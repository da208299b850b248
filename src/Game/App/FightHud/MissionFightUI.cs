using Yearlight.App.Kit.Effects;
using Yearlight.Engine.Run;

namespace Yearlight.App.FightHud;

/// <summary>Time and score of the arcade run. Off until the run switches it on.</summary>
public sealed class MissionFightUI : UiNode
{
    private const int ScoreDigits = 7;

    private readonly Text _timeText = new("", "tag", "bone", 0.5f), _scoreText = new("", "button", "lamp", 0.5f);
    private bool _enable = true;

    public MissionFightUI()
    {
        Size = new(210, 56);
        Add(new Image("score").Filling());
        Add(_timeText).At(105, 15);
        Add(_scoreText.Rimmed()).At(105, 38);
    }

    public void SetEnable(bool enable)
    {
        _enable = enable;
        if (!enable) ActiveSelf = false;
    }

    public void SetVisible(bool visible)
    {
        if (_enable) ActiveSelf = visible;
    }

    public void UpdateTime() => _timeText.Content = UIUtils.formatSecond(GameRunModel.I.fightModeData.missionTime, "用时 mm\"ss'");

    public void UpdateScore() =>
        _scoreText.Content = GameRunModel.I.fightModeData.missionScore.ToString($"D{ScoreDigits}", System.Globalization.CultureInfo.InvariantCulture);
}
