namespace Yearlight.Battle.Effects.Behaviours;

/// <summary>
/// A change of the whole fight that is undone when its time is over. Of several of one class only the newest acts;
/// the change is undone when the last one has ended.
/// </summary>
public interface IEffectBehavior
{
    /// <summary>One logic frame; true when the time is over.</summary>
    /// <param name="isActive">It is the newest of its class.</param>
    /// <param name="isLogicRunning">The fight runs in this frame.</param>
    bool Render(bool isActive, bool isLogicRunning);

    /// <summary>Ends it at the next frame that counts.</summary>
    void MarkFinish();

    /// <summary>Makes the change, once, when it is added.</summary>
    void Start();

    /// <summary>Undoes the change.</summary>
    void Finish();
}
