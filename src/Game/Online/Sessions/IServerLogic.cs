namespace Yearlight.Online.Sessions;

/// <summary>A part of what a host does beyond keeping connections: it comes and goes with the host's session.</summary>
public interface IServerLogic
{
    /// <summary>The session has taken it in: time to register for messages.</summary>
    void Init();

    /// <summary>The host listens.</summary>
    void Start();

    void Stop();

    /// <summary>Once a display frame.</summary>
    void Update();

    /// <summary>The session ends: everything that <see cref="Init"/> registered is removed.</summary>
    void Destroy();
}
