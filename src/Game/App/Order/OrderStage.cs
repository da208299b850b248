using Yearlight.App.Kit;
using Yearlight.Engine.Run;
using Yearlight.Engine.Sound;
using Yearlight.Platform.Scenes;

namespace Yearlight.App.Order;

/// <summary>The scene between choice and fight: teams set their order there, and the fight is loaded.</summary>
public sealed class OrderStage : Scene
{
    public override void Build(World world)
    {
        Log.Info("OrderStage");
        GlobalAudioCtrl.I?.BGM("ORDER");
        UiNode? stage = GameModes.Current.Fighters switch
        {
            1 => new OrderSingleStage(),
            > 1 => new OrderTeamStage(),
            _ => null,
        };
        if (stage != null) Canvas.Show(stage, UiOrder.Screen);          // opens the cover itself, once it has its places
        else GlobalUI.I?.transUI.HideAll();
    }
}
