using Yearlight.App.Kit;
using Yearlight.App.Kit.Transitions;
using Yearlight.Data.Bindings;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Engine.Settings;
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
        if (!KeyBar.ShowsPads) AddKeys();
    }

    public OrderSingleGroupUI P1Group { get; }

    public OrderSingleGroupUI P2Group { get; }

    /// <summary>Time to look at one's keys once more.</summary>
    private void AddKeys()
    {
        GameSettingModel settings = GlobalModel.I.gameSettingModel;
        string[] lines = GameModes.Current.Rival == Rival.Player2 ? ["1P　" + KeyLine(settings.P1Input), "2P　" + KeyLine(settings.P2Input)] : [KeyLine(settings.P1Input)];
        UiNode edge = Add(new UiNode().AtEdge(0.5f, 0));
        for (int i = 0; i < lines.Length; i++)
            edge.Add(new Text(lines[^(i + 1)], "tag", "mist", 0.5f) { MaxWidth = 1200 }.Rimmed().Middle(0, 15 + 22 * i));
    }

    private static string KeyLine(InputSetParam player)
    {
        KeyStringVO keys = new(player.keySet);
        return $"移动 {keys.WSAD}　攻击 {keys.J}　跳跃 {keys.K}　迅踏 {keys.L}　技能 {keys.U}　大招 {keys.I}　辅助 {keys.O}　变身 {keys.P}";
    }

    protected override void Started() =>
        GlobalUI.I!.transUI.Open(this, TransType.DARK, FadeTime, () => FightLoading.Run(this, Rest).Report("Loading the fight"));
}
