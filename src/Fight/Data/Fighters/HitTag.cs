namespace Yearlight.Data.Fighters;

/// <summary>Which strike of a hit event a record is for.</summary>
public enum HitTag
{
    Default = 0,
    First = 1,
    Last = 2,
}
