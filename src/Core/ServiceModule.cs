namespace Yearlight.Core;

/// <summary>A service of which the process has one, made when it is first asked for.</summary>
public abstract class ServiceModule<T> : Module where T : ServiceModule<T>, new()
{
    private static T? ms_instance;

    public static T Instance => ms_instance ??= new T();

    /// <summary>Forgets the instance: the next one asked for is new.</summary>
    public virtual void DestroySelf() => ms_instance = null;
}
