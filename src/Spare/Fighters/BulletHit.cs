namespace Yearlight.Spare.Fighters;

/// <summary>Lets the sparks of its object fly on while the fight is frozen or slowed down.</summary>
public sealed class BulletHit : Component
{
    private List<TimedRenderer> _sparks = [];

    public bool igoreTimeScale { get; set; }

    protected override void Created() => _sparks = Owner.GetAll<TimedRenderer>(inactiveToo: true);

    /// <summary>After whoever sets their pace.</summary>
    protected override void LateFrame()
    {
        if (!igoreTimeScale) return;
        foreach (TimedRenderer spark in _sparks) spark.Speed = 1;
    }
}
