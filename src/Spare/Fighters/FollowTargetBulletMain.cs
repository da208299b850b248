using Yearlight.Fighters.Bullets;

namespace Yearlight.Spare.Fighters;

/// <summary>A retired kind of shot, for old data. It flies like any other.</summary>
public sealed class FollowTargetBulletMain : BulletMain
{
    protected override void Started() => Log.Warning("FollowTargetBulletMain 不再使用，需换成 BulletMain");
}
