using Yearlight.Fixtures;

namespace Yearlight.Workbench.People;

/// <summary>A place in a fight.</summary>
/// <param name="Side">0 is on the left at the start, 1 on the right.</param>
internal sealed record Seat(HeadlessFight Fight, int Side, Random Chance);
