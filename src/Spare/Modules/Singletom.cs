namespace Yearlight.Spare.Modules;

/// <summary>Something of which the process has one, made when it is first asked for, on whatever thread.</summary>
public abstract class Singletom<T> where T : Singletom<T>, new()
{
    private static readonly Lazy<T> _instance = new(static () => new T());

    public static T Instance => _instance.Value;
}
