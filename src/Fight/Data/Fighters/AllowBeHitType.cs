namespace Yearlight.Data.Fighters;

/// <summary>Which hits may land.</summary>
public enum AllowBeHitType
{
    UNSET = 0,
    NEVER = 1,
    ONLY_CATCH = 2,
    ANY = 3,
}
