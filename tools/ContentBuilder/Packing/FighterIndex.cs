namespace Yearlight.ContentBuilder.Packing;

/// <summary>What a game knows of a fighter's pictures. Places are in game units from the pivot, y up; a frame is a thirtieth of a second.</summary>
/// <param name="Pictures">For each picture its patches: x, y, width, height on the sheet; left, top from the pivot in pixels.</param>
/// <param name="Lights">The same for the sheet of light, whose patches are drawn twice as large.</param>
public sealed record FighterIndex(
    string Id, string Name, string People, float PixelsPerUnit, bool SecondColours,
    int[][][] Pictures, int[][][] Lights, Dictionary<string, ClipIndex> Clips);
