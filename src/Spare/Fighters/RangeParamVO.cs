using System.Drawing;

namespace Yearlight.Spare.Fighters;

/// <summary>A field that may be left out.</summary>
public sealed class RangeParamVO
{
    public bool enable { get; set; }
    public RectangleF range { get; set; }

    public bool EnableAndActive() => enable;

    public RectangleF getRangeRect() => range;
}
