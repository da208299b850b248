namespace Yearlight.ContentBuilder.Drawing;

/// <summary>How a mark's two coordinates lie on the body.</summary>
public enum MarkPlane
{
    /// <summary>x to the fighter's right, y up, seen from the front.</summary>
    Front,

    /// <summary>The same from behind.</summary>
    Back,

    /// <summary>x ahead, y up, on the outer side.</summary>
    Side,

    /// <summary>A ring round a limb, from one height to another.</summary>
    Band,

    /// <summary>A ring round something held, from one length to another.</summary>
    Slice,
}
