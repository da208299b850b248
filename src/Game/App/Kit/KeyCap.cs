namespace Yearlight.App.Kit;

/// <summary>A key of the keyboard with what is written on it.</summary>
public sealed class KeyCap : Image
{
    private const float Height = 28, Narrowest = 30, Border = 18;

    public KeyCap(string name) : base("key")
    {
        Text letter = new(name, "tag", "ink", 0.5f);
        Size = new(MathF.Max(Narrowest, letter.TextSize.X + Border), Height);
        Add(letter).Middle(0, 2);
    }
}
