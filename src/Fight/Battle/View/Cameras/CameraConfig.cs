namespace Yearlight.Battle.View.Cameras;

/// <summary>The camera settings of all phases.</summary>
public sealed class CameraConfig
{
    public List<CameraConfParamVO> configs { get; set; } = [];

    public CameraConfParamVO? GetConfig(CameraConfType type) => configs.Find(config => config.type == type);
}
