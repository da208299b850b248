namespace Yearlight.Spare.Online.Runtime;

/// <summary>A component of which one lives at a time, and which can end itself.</summary>
public abstract class MonoSingleton<T> : SceneSingletom<T> where T : MonoSingleton<T>
{
    public void Startup() { }

    public void DestroySelf() => Owner.Destroy();

    protected virtual void Init() { }

    protected virtual void Dispose() { }

    protected sealed override void Installed() => Init();

    protected sealed override void Removed() => Dispose();
}
