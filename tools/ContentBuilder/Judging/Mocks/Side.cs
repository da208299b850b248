namespace Yearlight.ContentBuilder.Judging.Mocks;

/// <summary>What one side's bars show. Amounts are parts of the whole.</summary>
/// <param name="Back">What life was before the last hits.</param>
/// <param name="Qi">Full segments, and <paramref name="QiPart"/> of the next one.</param>
/// <param name="Charge">How far the assist has charged.</param>
/// <param name="Lost">Members of the team that are beaten.</param>
/// <param name="Over">Whether energy is overloaded.</param>
public sealed record Side(
    string Who, string Name, float Hp, float Back, float Energy, int Qi, float QiPart, int Steps, int Wins,
    string Assist, float Charge, string[]? Team = null, int Lost = 0, bool Over = false);
