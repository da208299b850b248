using System.Numerics;
using Yearlight.ContentBuilder.Drawing;

namespace Yearlight.ContentBuilder.Stages;

/// <summary>A stage: painted layers from far to near, moving parts, particles and light. Everything is measured in game units.</summary>
/// <param name="people">"SELLUM", "CORVAN", "both" or "none".</param>
public sealed class Stage(string id, string title, string people, string mood)
{
    /// <summary>The eye's height above the floor line.</summary>
    public const float Horizon = 2.2f;

    /// <summary>Units across the screen at the closest and at the widest zoom, and the width of the whole stage.</summary>
    public const float ClosestView = 14, WidestView = 20, Width = 40;

    /// <summary>Distance from the eye to the fighters' line.</summary>
    private const float Distance = 7.9f;

    public string Id => id;
    public string Title => title;
    public string People => people;
    public string Mood => mood;
    public List<StageLayer> Layers { get; } = [];
    public List<StagePart> Parts { get; } = [];
    public List<Particles> Particles { get; } = [];
    public StageLight Light { get; set; } = new();

    /// <summary>Where things that stand on the ground have their feet at a depth.</summary>
    public static float FootOf(float depth) => Horizon * (1 - depth);

    /// <summary>How far behind the fighters' line a depth lies.</summary>
    public static float BehindLine(float depth) => Distance * (1 / depth - 1);

    /// <summary>A new layer, just wide enough that its edges never show.</summary>
    public UnitCanvas AddLayer(string name, float depth, float bottom, float top, float pixelsPerUnit = 96)
    {
        float reach = Reach(depth);
        var canvas = new UnitCanvas(-reach, bottom, reach, top, pixelsPerUnit);
        Layers.Add(new(name, depth, canvas));
        return canvas;
    }

    /// <summary>
    /// A level plane from depth `far` to depth `near`. The formula gets x across, z away from the fighters' line, and the depth there.
    /// </summary>
    public UnitCanvas AddGround(string name, float far, float near, Func<float, float, float, Vector3> formula, float pixelsPerUnit = 70)
    {
        // What lies before the fighters is seen only in the widest view.
        bool before = near > 1;
        if (before) near = 1 + 1.95f / Horizon;
        float reach = before ? 10.1f + 10 * near : Reach(near);
        var canvas = new UnitCanvas(-reach, FootOf(near), reach, FootOf(far), pixelsPerUnit, 4);
        canvas.Pixels((x, y) =>
        {
            float depth = 1 - y / Horizon;
            return depth < far ? default : new(formula(x / depth, BehindLine(depth), depth), 1);
        }, thin: !before);                      // as glints on the far sea are
        Layers.Add(new(name, 1, canvas, IsFloor: true));
        return canvas;
    }

    /// <summary>Half the width that the camera can see of a layer, at the closest view and at the widest one.</summary>
    private static float Reach(float depth) => MathF.Max(7 + 13 * depth, 10 + 10 * depth) + .2f;
}
