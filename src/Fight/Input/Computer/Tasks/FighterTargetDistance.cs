namespace Yearlight.Input.Computer.Tasks;

/// <summary>On which side of its target the fighter stands, and how far: less than means to the left of it, or below.</summary>
public sealed class FighterTargetDistance : BaseFighterCondition
{
    public enum FighterDistanceDirect
    {
        Horizontal = 0,
        Vertical = 1,
    }

    public enum FighterDistanceType
    {
        LESS_THAN = 0,
        MORE_THAN = 1,
    }

    public enum FighterDirectType
    {
        UNSET = 0,
        FACE_LEFT = 1,
        FACE_RIGHT = 2,
    }

    public FighterDistanceDirect direct { get; set; }
    public FighterDistanceType type { get; set; }

    /// <summary>Stage units by which the fighter must be further away.</summary>
    public float value { get; set; }

    /// <summary>Where it must look.</summary>
    public FighterDirectType fighterDirectType { get; set; }

    protected override bool Check()
    {
        if (aICtrl.getTarget() is not { } target || !LooksAsWanted()) return false;
        Vector2 own = aICtrl.fighter.GetPos().ToVector2(), other = target.GetPos().ToVector2();
        float ahead = direct == FighterDistanceDirect.Horizontal ? own.X - other.X : own.Y - other.Y;
        return type == FighterDistanceType.LESS_THAN ? ahead < -value : ahead > value;
    }

    private bool LooksAsWanted() => fighterDirectType switch
    {
        FighterDirectType.FACE_RIGHT => aICtrl.fighter.GetDir() >= Fix64.Zero,
        FighterDirectType.FACE_LEFT => aICtrl.fighter.GetDir() <= Fix64.Zero,
        _ => true,
    };
}
