namespace Yearlight.Spare.Battle;

/// <summary>A picture whose parts have names.</summary>
public sealed class MultiTexture2D(Picture texture)
{
    public Picture texture { get; } = texture;

    public Dictionary<string, Sprite> spriteMap { get; init; } = [];

    public Sprite? GetSprite(string name) => spriteMap.GetValueOrDefault(name);
}
