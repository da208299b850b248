using System.Numerics;
using System.Runtime.InteropServices;

namespace Yearlight.Platform.Drawing.Painting;

/// <summary>A corner of a picture as drawing devices take it: place, premultiplied colour, pixel of the picture.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public struct Vertex
{
    public Vector3 Place;
    public uint Colour;
    public Vector2 Texel;
}
