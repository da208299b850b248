namespace Yearlight.Spare.Battle;

/// <summary>Where somebody appears on a large map.</summary>
public sealed class BirthPoint
{
    public string posId { get; set; } = "";
    public string posName { get; set; } = "";
    public string remark { get; set; } = "";
    public bool isDefault { get; set; }
}
