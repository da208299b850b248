using Yearlight.Data.Fighters;

namespace Yearlight.Data.Events;

/// <summary>Moves the fighter.</summary>
public sealed class MoveEventParam : BaseEventParam
{
    public bool stopMove { get; set; }

    /// <summary>Puts the fighter elsewhere at once instead of giving it a speed.</summary>
    public bool once { get; set; }
    public Vector2 move { get; set; }

    /// <summary>The speed is a multiple of the fighter's own; so is the braking below.</summary>
    public bool movePercent { get; set; } = true;
    public Vector2 damping { get; set; }
    public bool dampingPercent { get; set; } = true;

    public bool dashStop { get; set; }
    public bool dash { get; set; }
    public float dashSpeed { get; set; } = 3;
    public bool dashSound { get; set; } = true;

    public CustomChecker allowAirMove { get; set; }
    public CustomChecker allowAirMoveLR { get; set; } = CustomChecker.Yes;

    /// <summary>Speed to the left and to the right; 0 is the fighter's own.</summary>
    public Vector2 airMoveLR { get; set; } = Vector2.One;
    public CustomChecker allowAirMoveUpDown { get; set; }

    /// <summary>Speed upward and downward; 0 is the fighter's own.</summary>
    public Vector2 airMoveUD { get; set; } = Vector2.One;
    public bool isAirMovePercent { get; set; } = true;

    public MoveToTargetEventParamVO moveToFighterEffect { get; set; } = new();
    public List<FighterEffectParam> moveToFighterEffectTargets { get; set; } = [];
    public OrderType moveToFighterEffectOrder { get; set; }
    public bool flipDirect { get; set; }
}
