using System.Text.Json.Serialization;

namespace Yearlight.Battle.View.Cameras;

/// <summary>Phases of a fight with camera settings of their own.</summary>
public enum CameraConfType
{
    [JsonStringEnumMemberName("战斗开始")] Start = 0,
    [JsonStringEnumMemberName("战斗中")] Fight = 1,
    [JsonStringEnumMemberName("战斗结束")] End = 2,
}
