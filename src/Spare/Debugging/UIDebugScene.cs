namespace Yearlight.Spare.Debugging;

/// <summary>Lies where nothing else does, to see that the interface is drawn at all.</summary>
public sealed class UIDebugScene : UiNode
{
    protected override void Started() => Position = new(500, 500);
}
