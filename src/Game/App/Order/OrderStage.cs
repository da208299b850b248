using Yearlight.App.Kit;
using Yearlight.Engine.Run;
using Yearlight.Engine.Sound;
using Yearlight.Platform.Scenes;
using static Yearlight.Engine.GameConst.GameMode;

namespace Yearlight.App.Order;

/// <summary>The scene between choice and fight: teams set their order there, and the fight is loaded.</summary>
public sealed class OrderStage : Scene
{
    public const string Name = "OrderStage";

    public override void Build(World world)
    {
        Log.Info("OrderStage");
        GlobalAudioCtrl.I?.BGM("ORDER");
        UiNode? stage = GameRunModel.I.gameMode switch
        {
            SINGLE_ACRADE or SINGLE_VS_2P or SINGLE_VS_CPU or TRAINING or SINGLE_VS_OL => new OrderSingleStage(),
            TEAM_ACRADE or TEAM_VS_2P or TEAM_VS_CPU or TEAM_VS_OL => new OrderTeamStage(),
            _ => null,
        };
        if (stage != null) Canvas.Show(stage, UiOrder.Screen);          // opens the cover itself, once it has its places
        else GlobalUI.I?.transUI.HideAll();
    }
}
