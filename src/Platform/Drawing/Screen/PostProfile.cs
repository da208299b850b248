namespace Yearlight.Platform.Drawing.Screen;

/// <summary>Effects that are laid over the picture together, in this order.</summary>
public sealed class PostProfile(params PostEffect[] effects)
{
    public IReadOnlyList<PostEffect> Effects { get; } = effects;
}
