namespace Yearlight.Engine.Run;

/// <summary>A side of the fight, carried by everything that fights for it.</summary>
public sealed class TeamVO(TEAMID id, string name)
{
    public TEAMID id { get; } = id;

    public string name { get; } = name;
}
