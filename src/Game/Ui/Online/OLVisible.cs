using Yearlight.Online;

namespace Yearlight.Ui.Online;

/// <summary>Holds what only one kind of online play needs, and is there only in that one.</summary>
public sealed class OLVisible : UiNode
{
    private readonly OLMode visibleMode;

    public OLVisible(OLMode visibleMode)
    {
        this.visibleMode = visibleMode;
        OLManager.onOLModeChange += Show;
        Show(OLManager.OLMode);
        this.Filling();
    }

    protected override void Destroyed() => OLManager.onOLModeChange -= Show;

    private void Show(OLMode mode) => ActiveSelf = mode == visibleMode;
}
