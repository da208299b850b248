namespace Yearlight.Engine.Run;

/// <summary>The sides of a fight.</summary>
public enum TEAMID
{
    P1 = 0,
    P2 = 1,
}
