namespace Yearlight.Platform.Ui;

/// <summary>A picture behind a whole screen. In a window of other proportions it grows until it covers everything.</summary>
public class Backdrop(string piece) : Image(piece)
{
    protected override void Arrange() => Size = Canvas.Standard * UiHost.I.Cover;
}
