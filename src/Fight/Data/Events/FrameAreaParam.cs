namespace Yearlight.Data.Events;

/// <summary>One area over the time of a clip.</summary>
public sealed class FrameAreaParam
{
    /// <summary>"hitArea", "checkArea", "bodyArea" or "aimArea".</summary>
    public string areaName { get; set; } = "";

    public List<FrameAreaProp> enableList { get; set; } = [];

    /// <summary>Seconds at which the area goes off.</summary>
    public List<float> disableTimeList { get; set; } = [];
}
