using Yearlight.Data.Effects;

namespace Yearlight.Data.Events;

/// <summary>Fires a bullet, or clears those that fly.</summary>
public sealed class BulletEventParam : BaseEventParam
{
    public bool removeAllBullets { get; set; }

    /// <summary>The page that an authoring tool shows; a fight reads them all.</summary>
    public BulletEventEditType editType { get; set; }

    public Template? prefab { get; set; }
    public Template? prefabFlip { get; set; }
    public EffectParam? fireEffect { get; set; }
    public EffectParam? hitEffect { get; set; }
    public EffectParam? lastHitEffect { get; set; }
    public BulletLifeSet life { get; set; }

    /// <summary>How many hits it can deal.</summary>
    public int hitTimes { get; set; }

    public float holdTime { get; set; } = 3;
    public BulletMoveType bulletMoveType { get; set; }
    public BulletSpeedVO speed { get; set; } = new();
    public BulletAngleVO angle { get; set; } = new();
    public BulletFollowVO follow { get; set; } = new();

    /// <summary>From the fighter, x in its facing.</summary>
    public Vector2 offset { get; set; }

    /// <summary>Upper bounds of what chance adds to the offset.</summary>
    public Vector2 offsetRand { get; set; }

    /// <summary>Copies made before the fight.</summary>
    public int cacheAmount { get; set; } = 2;

    public HitEventParam hitEventParam { get; set; } = new();

    public int getLife() => GetBulletLife(life);
}
