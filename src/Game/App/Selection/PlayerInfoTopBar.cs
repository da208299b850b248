using Yearlight.Engine.Events;
using Yearlight.Player;

namespace Yearlight.App.Selection;

/// <summary>The player's level and ghost in the top bar, for who thinks of opening a fighter.</summary>
public sealed class PlayerInfoTopBar : UiNode
{
    private readonly Text levelText, ghostText;

    public PlayerInfoTopBar()
    {
        Size = new(320, 60);
        Add(new Image("icon-ghost").At(0, 15, 30, 30));
        ghostText = Add(new Text("", "menu", "white").At(38, 31));
        levelText = Add(new Text("", "menu", "lamp", 1).At(320, 31));
        ShowLevel();
        ShowGhost();
    }

    protected override void Started() => UIEvent.listen(OnUIEvent);

    protected override void Destroyed() => UIEvent.unListen(OnUIEvent);

    private void OnUIEvent(UIEventType type)
    {
        if (type == UIEventType.EXP_UPDATE) ShowLevel();
        else if (type == UIEventType.GHOST_UPDATE) ShowGhost();
    }

    private void ShowLevel() => levelText.Content = $"等级 {PlayerCtrl.I.playerModel.level}";

    private void ShowGhost() => ghostText.Content = $"战魂 {PlayerCtrl.I.playerModel.ghost}";
}
