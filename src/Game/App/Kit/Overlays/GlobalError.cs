namespace Yearlight.App.Kit.Overlays;

/// <summary>Errors that the player should know of, one below the other, until he closes the list.</summary>
public sealed class GlobalError : UiNode
{
    private readonly Text _text;

    public GlobalError()
    {
        this.Sized(720, 240).Middle();
        TakesPointer = true;
        Add(new Image("panel").Filling());
        _text = Add(new Text("", "note", "white") { UpAlign = 1 }.At(40, 32, 640, 130));
        Add(new Button("关闭", "s", align: 0.5f).At(290, 182, 140, 40).OnClick(() => ActiveSelf = false));
        ActiveSelf = false;
    }

    public void ShowError(string message)
    {
        _text.Content += message + "\n";
        Size = Size with { Y = MathF.Min(640, 110 + _text.TextSize.Y) };
        ActiveSelf = true;
    }
}
