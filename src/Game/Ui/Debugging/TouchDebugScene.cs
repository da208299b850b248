using Yearlight.App.Kit;
using Yearlight.Input.Touch;

namespace Yearlight.Ui.Debugging;

/// <summary>Names what the direction pad on the screen reads ("--touch").</summary>
public sealed class TouchDebugScene : UiNode
{
    private readonly Text _debugText;

    public TouchDebugScene()
    {
        this.Filling();
        _debugText = Add(new Text("", "label", "white", 0.5f).Rimmed().At(640, 220));
    }

    protected override void DisplayFrame()
    {
        if (GlobalUI.I is not { } ui) return;
        ui.screenTouchInput.IsEdited = true;            // shows the controls on a machine without a touch screen
        TouchArrow pad = ui.screenTouchInput.Arrow;
        _debugText.Content = $"{(pad.Right ? "moveRight" : pad.Left ? "moveLeft" : "N")} / {(pad.Down ? "moveDown" : pad.Up ? "moveUp" : "N")}";
    }
}
