using Yearlight.App.Kit;
using Yearlight.App.Kit.Transitions;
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
    }

    public OrderSingleGroupUI P1Group { get; }

    public OrderSingleGroupUI P2Group { get; }

    protected override void Started() =>
        GlobalUI.I!.transUI.transIn(TransType.DARK, FadeTime, () => FightLoading.Run(this, Rest).Report("Loading the fight"));
}
