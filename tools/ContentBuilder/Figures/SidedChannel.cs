namespace Yearlight.ContentBuilder.Figures;

/// <summary>The same channel for both limbs.</summary>
public sealed record SidedChannel(Channel Right, Channel Left)
{
    public Channel this[bool right] => right ? Right : Left;
}
