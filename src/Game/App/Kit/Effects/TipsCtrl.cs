using Yearlight.Engine;
using Yearlight.Engine.Run;

namespace Yearlight.App.Kit.Effects;

/// <summary>Hints for the screens on which fighters are chosen.</summary>
public static class TipsCtrl
{
    private const string Choose = "点击头像选择人物";

    public static string GetTips(TipsType type) => type switch
    {
        TipsType.单人选人界面 or TipsType.双人选人界面 => Choose,
        TipsType.顺序界面 => GetOrderTip(),
        _ => "",
    };

    /// <summary>Online the order is not chosen by hand.</summary>
    public static string GetOrderTip() => GameRunModel.I.gameMode == GameConst.GameMode.TEAM_VS_OL ? "" : Choose;
}
