using Yearlight.Fighters.Combat;

namespace Yearlight.Fighters.Bullets;

/// <summary>How a bullet moves.</summary>
public interface IBulletRender
{
    void Init(BulletMain bullet);

    /// <summary>The velocity of this frame in the world.</summary>
    Fix64Vector2 GetSpeed();

    void SetSpeed(Fix64Vector2 speed);

    void Render();

    /// <summary>The bullet has struck a body.</summary>
    void OnHit(HitVO hitVO, IGameSprite target);
}
