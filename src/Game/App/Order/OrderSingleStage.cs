using Yearlight.App.Kit;
using Yearlight.App.Kit.Transitions;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Platform.Loop;

namespace Yearlight.App.Order;

/// <summary>Both fighters, large, while their fight is loaded.</summary>
public sealed class OrderSingleStage : UiNode
{
    private const float FadeTime = 0.3f, Rest = 2;

    public OrderSingleStage()
    {
        Size = Canvas.Standard;
        Add(new DuelGround(GameRunModel.I.fightModeData));
        P1Group = Add(new OrderSingleGroupUI(1));
        P2Group = Add(new OrderSingleGroupUI(2));
        Add(new Image("word-vs").At(490, 200));
        Add(new Text(GameRunModel.I.fightModeData.mapSelect?.mapName ?? "", "label", "bone", 0.5f).Rimmed().At(640, 618));
        if (!KeyBar.ShowsPads) Add(new UiNode().AtEdge(0.5f, 0)).Add(new Text(KeyLine, "tag", "mist", 0.5f) { MaxWidth = 1200 }.Rimmed().Middle(0, 15));
    }

    /// <summary>Time to look at one's keys once more.</summary>
    private static string KeyLine
    {
        get
        {
            KeyStringVO keys = new(GlobalModel.I.gameSettingModel.P1Input.keySet);
            return $"移动 {keys.WSAD}　攻击 {keys.J}　跳跃 {keys.K}　迅踏 {keys.L}　技能 {keys.U}　大招 {keys.I}　辅助 {keys.O}　变身 {keys.P}";
        }
    }

    public OrderSingleGroupUI P1Group { get; }

    public OrderSingleGroupUI P2Group { get; }

    protected override void Started() =>
        GlobalUI.I!.transUI.Open(this, TransType.DARK, FadeTime, () => FightLoading.Run(this, Rest).Report("Loading the fight"));
}
