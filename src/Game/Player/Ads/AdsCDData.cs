namespace Yearlight.Player.Ads;

/// <summary>The rests as they are stored: by the tag's name, the local time at which each ends, in ticks.</summary>
public sealed class AdsCDData
{
    public Dictionary<string, long> cdEndTicks { get; set => field = value ?? []; } = [];
}
