namespace Yearlight.App.Kit;

/// <summary>Says what another text says.</summary>
public sealed class TextChild(Text father, string style = "body", string colour = "bone", float align = 0) : Text(father.Content, style, colour, align)
{
    protected override void DisplayFrame() => Content = father.Content;
}
