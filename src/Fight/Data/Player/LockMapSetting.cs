namespace Yearlight.Data.Player;

/// <summary>The stages that have a price.</summary>
public sealed class LockMapSetting
{
    public List<LockMapVO> lockMaps { get; set; } = [];

    public LockMapVO? GetLockMap(string mapId) => lockMaps.Find(map => map.mapId == mapId);
}
