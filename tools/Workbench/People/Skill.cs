namespace Yearlight.Workbench.People;

/// <summary>How good somebody is.</summary>
/// <param name="Reaction">Seconds until what happens is seen.</param>
/// <param name="Knows">How often the right answer to what is seen comes to mind, from 0 to 1.</param>
internal sealed record Skill(double Reaction, double Knows)
{
    public static readonly Skill Beginner = new(0.4, 0.1), Player = new(0.33, 0.5), Good = new(0.27, 1);
}
