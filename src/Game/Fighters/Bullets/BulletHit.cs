namespace Yearlight.Fighters.Bullets;

/// <summary>Lets sparks fly on while the fight stands still.</summary>
public sealed class BulletHit : Component
{
    private TimedRenderer? _sparks;

    public bool igoreTimeScale { get; set; }

    protected override void Created() => _sparks = Owner.Get<TimedRenderer>();

    /// <summary>After others have set the pace, and before the sparks take their step of the next frame.</summary>
    protected override void LateFrame()
    {
        if (igoreTimeScale && _sparks != null) _sparks.Speed = 1;
    }
}
