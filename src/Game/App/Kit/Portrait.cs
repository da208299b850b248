using Yearlight.Engine.Assets;

namespace Yearlight.App.Kit;

/// <summary>The large picture of a fighter or an assist. Every head stands at the same place, whatever the figure holds beside it.</summary>
/// <param name="headX">The middle of the head, from the parent's left edge.</param>
/// <param name="top">The picture's upper edge, from the parent's.</param>
/// <param name="height">The width follows from the picture.</param>
public sealed class Portrait(float headX, float top, float height) : Image
{
    /// <summary>How far the figure is seen to both sides of its head. It melts away before, as it does at the borders of its picture.</summary>
    public float Reach { get; init; } = height * 0.89f;

    /// <summary>How far it is seen from its upper edge down; 0 for all of it.</summary>
    public float Foot { get; init; }

    /// <summary>Shows the picture of this name, or nobody.</summary>
    public Portrait Of(string? avatar)
    {
        Picture = ResourceManager.GetAvatar(avatar);
        ActiveSelf = Picture != null;
        if (Picture is not { } picture) return this;
        Material = new Material("soft").Set("Reach", Reach / height).Set("Foot", Foot > 0 ? Foot / height : 9);
        float width = picture.Width * height / picture.Height;
        return this.At(headX - width / 2, top, width, height);
    }
}
