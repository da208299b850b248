using Yearlight.Engine.Run;
using Yearlight.Modes.Arcade;

namespace Yearlight.App.Results;

/// <summary>The points of a passed mission, part by part.</summary>
public sealed class ScorePanel : UiNode
{
    private const float RowHeight = 50, Lean = 4;

    private readonly WinnerScoreVO _score;
    private readonly Text scoreCountText;
    private int _rows;

    public ScorePanel(WinnerScoreVO score)
    {
        _score = score;
        Size = new(680, 420);
        FightModeData fight = GameRunModel.I.fightModeData;
        Add(new Image("panel").Filling());
        Add(new Text($"第 {fight.missionIndex} 场", "heading", "lamp").At(40, 38));
        Text caption = Add(new Text("合计分数", "label", "mist", 1));
        scoreCountText = Add(new Text($"{score.totalScore}", "title", "white", 1).At(644, 38));
        caption.At(628 - scoreCountText.TextSize.X, 40);

        int seconds = fight.gameTimeSec;
        Row("过关得分", "", score.baseScore);
        Row("难度加成", AllPassEndUI.getHardLevel(GameRunModel.I.currentSetting.comLevel), score.hardScore);
        Row("时间加成", $"{seconds} 秒", score.timeScore);
        Row("满血加成", $"{fight.playerGroup.perfectCount} 回合", score.perfectScore);
        Row("连击加成", $"{fight.playerGroup.maxHits} 连", score.hitsScore);
    }

    /// <summary>Counts the sum up.</summary>
    /// <param name="part">0 to 1.</param>
    public void Count(float part) => scoreCountText.Content = $"{(int)(_score.totalScore * part)}";

    private void Row(string name, string detail, int points)
    {
        int line = _rows++;
        float x = 24 - line * Lean, y = 74 + line * RowHeight;
        Add(new Image("row-idle").At(x, y, 636, 44));
        Add(new Text(name, "label").At(x + 32, y + 22));
        Add(new Text(detail, "note", "mist", 0.5f).At(x + 346, y + 22));
        Add(new Text($"{points}", "menu", points == 0 ? "mist" : "flame", 1).At(x + 600, y + 22));
    }
}
