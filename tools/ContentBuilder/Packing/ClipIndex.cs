namespace Yearlight.ContentBuilder.Packing;

/// <summary>One clip of a fighter. Boxes are left, bottom, right, top.</summary>
/// <param name="Picture">The picture of each frame; <paramref name="Light"/> the same, -1 for none.</param>
/// <param name="Hits">Boxes that hurt, by frame.</param>
/// <param name="Events">Films that go off.</param>
/// <param name="Ground">Where it touches the floor: x, y and width of each such place, one after the other.</param>
public sealed record ClipIndex(
    int Frames, bool Loops, float[] Body, int[] Picture, int[] Light,
    float[][] Hand, float[][] Tip, float[][] Chest, float[][] Head,
    Dictionary<int, float[]>? Hits, ClipEvent[]? Events, float[][]? Ground = null);
