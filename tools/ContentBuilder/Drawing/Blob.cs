using System.Numerics;

namespace Yearlight.ContentBuilder.Drawing;

/// <summary>A soft tapered limb from A to B. Blobs of one group melt into each other.</summary>
public struct Blob
{
    public Vector3 A;
    public Vector3 B;
    public float RadiusA;
    public float RadiusB;

    /// <summary>Added to the radius in the middle.</summary>
    public float Bulge;

    /// <summary>The direction in which the blob is flattened, and how strongly (1: not at all).</summary>
    public Vector3 Flat;
    public float Squash;

    /// <summary>How far it melts into its neighbours.</summary>
    public float Blend;

    /// <summary>How far any blob of its group melts; worked out when it is drawn.</summary>
    public float Reach;

    public int Surface;
    public int Group;

    public readonly float Radius => MathF.Max(RadiusA, RadiusB) + Bulge;
}
