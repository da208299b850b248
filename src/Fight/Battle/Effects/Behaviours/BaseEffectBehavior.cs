namespace Yearlight.Battle.Effects.Behaviours;

/// <summary>Counts the time of a behaviour in logic frames.</summary>
public abstract class BaseEffectBehavior : IEffectBehavior
{
    private Fix64 _holdtime;
    private bool _holdForever;

    /// <summary>The director that the behaviour acts through.</summary>
    protected internal EffectCtrl Ctrl { get; internal set; } = null!;

    /// <summary>Exactly 0 holds until it is ended; a negative time ends at the first frame that counts.</summary>
    internal void Hold(float holdTime)
    {
        _holdtime = (Fix64)holdTime;
        _holdForever = holdTime == 0;
    }

    public virtual void MarkFinish()
    {
        _holdForever = false;
        _holdtime = Fix64.Zero;
    }

    public abstract bool Render(bool isActive, bool isLogicRunning);

    public abstract void Start();

    public abstract void Finish();

    /// <summary>Lets go of what the behaviour refers to; it will be used again.</summary>
    internal virtual void Forget() { }

    protected bool doRender(Fix64 deltaTime)
    {
        if (_holdForever) return false;
        _holdtime -= deltaTime;
        return _holdtime <= Fix64.Zero;
    }
}
