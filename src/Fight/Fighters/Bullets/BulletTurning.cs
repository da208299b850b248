using Yearlight.Engine.Utils;

namespace Yearlight.Fighters.Bullets;

/// <summary>Turns what is drawn of a bullet towards its target.</summary>
internal static class BulletTurning
{
    public static void TurnTo(BulletMain bullet, IGameSprite target)
    {
        if (bullet.bullet is not { } drawn || bullet.rotateParticles.Count == 0) return;
        float angle = MathUtils.rotationByTwoPoint(drawn.Transform.Position + new Vector3(bullet.data.offset, 0), target.GetTransform().Position);
        if (bullet.getDirect() >= 1) angle = 180 - angle;
        drawn.Transform.LocalRotation = angle;
        foreach (SceneObject particles in bullet.rotateParticles) particles.Transform.LocalRotation = angle;
    }
}
