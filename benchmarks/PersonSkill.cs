namespace Yearlight.Benchmarks;

/// <summary>How good somebody is.</summary>
/// <param name="Reaction">Seconds until what happens is seen.</param>
/// <param name="Tap">Seconds from one press of a key to the next.</param>
/// <param name="Guard">How often a threat is answered by the guard.</param>
/// <param name="Ends">How often a chain that strikes ends in a skill or a super move.</param>
/// <param name="Special">How often another key than that for blows is pressed.</param>
internal sealed record PersonSkill(string Name, double Reaction, double Tap, double Guard, double Ends, double Special)
{
    public static readonly PersonSkill[] All =
    [
        new("a beginner", 0.45, 0.36, 0, 0, 0.06),
        new("a player", 0.3, 0.2, 0.3, 0.3, 0.08),
        new("a master", 0.22, 0.12, 0.6, 0.6, 0.05),
    ];
}
