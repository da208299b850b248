using Yearlight.Data.Effects;
using Yearlight.Data.Events;

namespace Yearlight.Spare.Fighters;

/// <summary>What a shot is made of, apart from the event that fires it.</summary>
public sealed class BulletRunVO
{
    public Template? prefab { get; set; }

    /// <summary>The same for a shooter who faces left.</summary>
    public Template? prefabFlip { get; set; }

    public EffectParam? fireEffect { get; set; }
    public EffectParam? hitEffect { get; set; }
    public BulletLifeSet life { get; set; }
    public int hitTimes { get; set; }

    /// <summary>Seconds.</summary>
    public float holdTime { get; set; } = 3;

    public BulletMoveType bulletMoveType { get; set; }
    public BulletSpeedVO speed { get; set; } = new();
    public BulletAngleVO angle { get; set; } = new();
    public BulletFollowVO follow { get; set; } = new();
    public Vector2 offset { get; set; }

    public int getLife() => GetBulletLife(life);
}
