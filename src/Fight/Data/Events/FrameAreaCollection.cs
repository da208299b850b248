namespace Yearlight.Data.Events;

/// <summary>Where a fighter hits and can be hit during one clip.</summary>
public sealed class FrameAreaCollection
{
    public string clipName { get; set; } = "";
    public List<FrameAreaParam> frameAreas { get; set; } = [];
}
