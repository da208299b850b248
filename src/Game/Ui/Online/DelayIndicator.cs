using Yearlight.App.Kit;
using Yearlight.Battle;
using Yearlight.Engine.Run;
using Yearlight.Fighters;
using Yearlight.Online;
using Yearlight.Online.Lockstep;
using Yearlight.Online.Sessions;

namespace Yearlight.Ui.Online;

/// <summary>How far the host is, at the lower edge of an online fight. For whoever looks for faults, more.</summary>
public sealed class DelayIndicator : Component
{
    private const float Interval = 0.1f;

    private DelayText? _delayText;
    private Text? _debugText;
    private float _renderUITime;

    private static bool IsOnlineFight =>
        GameHost.I.Scenes.Active == SceneNames.Fight && (ClientKCPNetCtrl.I is { IsActive: true } || ServerKCPNetCtrl.I is { IsActive: true });

    protected override void LateFrame()
    {
        if (!IsOnlineFight || (_renderUITime += GameHost.I.Clock.DisplayDelta) < Interval) return;
        _renderUITime = 0;
        if (_delayText is not { Exists: true }) Build();
        ClientKCPNetService? session = ClientKCPNetCtrl.I?.service;
        int way = session is { IsConnect: true } ? session.getSrtt() : -1;
        if (!OLManager.IsDebugMode)
        {
            _delayText!.setDelay(way);
            return;
        }
        _delayText!.setDelay(way, $"{way}ms / {session?.GetLogic<ClientGameLogic>()?.getInputDelay() ?? -1}ms");
        if (GameCtrl.I?.getGameModeCtrl()?.getPlayers() is [var p1, var p2]) _debugText!.Content = $"p1: {Place(p1)}\np2: {Place(p2)}";
    }

    private static string Place(FighterMain fighter) => $"{fighter.getPosition().X:0.00}, {fighter.getPosition().Y:0.00}";

    /// <summary>It goes with the fight's scene.</summary>
    private void Build()
    {
        var content = new UiNode { Size = Canvas.Standard };
        _delayText = content.Add(new DelayText("tag", 0.5f).At(640, 706));
        _debugText = content.Add(new Text("", "tag").At(20, 690));
        Canvas.Show(content, UiOrder.TopBar).TakesPointer = false;
    }
}
