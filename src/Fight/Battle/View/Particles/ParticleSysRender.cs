namespace Yearlight.Battle.View.Particles;

/// <summary>All films and particle systems below an object, treated as one: they follow its time, stop together, run out together.</summary>
public sealed class ParticleSysRender(SceneObject owner)
{
    private readonly List<TimedRenderer> _systems = owner.GetAll<TimedRenderer>(inactiveToo: true);
    private float _lastTimeScale = -1;

    public bool HasParticle => _systems.Count > 0;

    /// <summary>Lets them run slower, faster or not at all.</summary>
    public void SetTimeScale(float timeScale)
    {
        if (timeScale == _lastTimeScale) return;
        _lastTimeScale = timeScale;
        foreach (TimedRenderer system in _systems) system.Speed = timeScale;
    }

    public void SetOpacity(float opacity)
    {
        foreach (TimedRenderer system in _systems) system.Colour = system.Colour.WithAlpha(opacity);
    }

    /// <summary>Switches off every object that shows something.</summary>
    public void DisActive()
    {
        foreach (TimedRenderer system in _systems)
            if (system.Owner.IsActive) system.Owner.ActiveSelf = false;
        _lastTimeScale = -1;
    }

    /// <summary>Switches off the objects that are marked for every one of these occasions.</summary>
    public void DisActive(StopParticleSysType stopType)
    {
        foreach (TimedRenderer system in _systems)
        {
            if (!system.Owner.IsActive) continue;
            StopParticleSysType marks = system.Owner.Get<FighterParticleSystem>()?.stopType ?? FighterParticleSystem.Usual;
            if ((stopType & ~marks) == 0) system.Owner.ActiveSelf = false;
        }
        _lastTimeScale = -1;
    }

    /// <summary>Ends the looping of what loops, notes it down for who wants to know, and answers how many seconds it takes until nothing is left.</summary>
    public float TryStopLoop(List<TimedRenderer>? stopped = null)
    {
        float longest = 0;
        foreach (TimedRenderer system in _systems)
        {
            if (!system.Owner.IsActive || !system.Loops) continue;
            system.Loops = false;
            system.Time %= Math.Max(system.Duration, 0.001f);          // this turn is the last one
            stopped?.Add(system);
            longest = Math.Max(longest, system.Duration + LifeOf(system));
        }
        return longest;
    }

    public void SetLoop(bool isLoop)
    {
        foreach (TimedRenderer system in _systems)
            if (system.Owner.IsActive) system.Loops = isLoop;
    }

    /// <summary>Plays everything from its beginning.</summary>
    public void Play()
    {
        foreach (TimedRenderer system in _systems)
            if (system.Owner.IsActive) system.Play();
    }

    public void setSortLayer(int sortingLayerId)
    {
        foreach (TimedRenderer system in _systems)
            if (system.IsEnabled) system.SortingLayer = sortingLayerId;
    }

    public void setSortLayer(int sortingLayerId, int sortingOrder)
    {
        setSortLayer(sortingLayerId);
        foreach (TimedRenderer system in _systems)
            if (system.IsEnabled) system.SortingOrder = sortingOrder;
    }

    /// <summary>How long a particle lives after the system has stopped; a film has none.</summary>
    private static float LifeOf(TimedRenderer system) =>
        system is Platform.Drawing.Particles.ParticleSystem particles ? particles.Look.Life : 0;
}
