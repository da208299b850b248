using System.Numerics;

namespace Yearlight.Platform.Ui;

public partial class UiNode
{
    /// <summary>From the node's space, whose origin is its pivot, into its parent's.</summary>
    internal Matrix3x2 Local
    {
        get
        {
            Vector2 at = LocalPosition;
            if (Rotation == 0) return new Matrix3x2(Scale.X, 0, 0, Scale.Y, at.X, at.Y);
            return Matrix3x2.CreateScale(Scale) * Matrix3x2.CreateRotation(Rotation * (MathF.PI / 180)) * Matrix3x2.CreateTranslation(at);
        }
    }

    /// <summary>From the node's space onto the canvas, whose origin is its middle.</summary>
    public Matrix3x2 OnCanvas => Parent == null ? Local : Local * Parent.OnCanvas;

    /// <summary>Where the pivot lies on the canvas, counted from the canvas's lower left corner.</summary>
    public Vector2 CanvasPosition
    {
        get
        {
            UiNode root = this;
            while (root.Parent != null) root = root.Parent;
            return OnCanvas.Translation - root.Corner;
        }
    }

    /// <summary>A place on the canvas, from its middle, as this node sees it from its pivot.</summary>
    public Vector2 FromCanvas(Vector2 place) => Matrix3x2.Invert(OnCanvas, out Matrix3x2 back) ? Vector2.Transform(place, back) : new(float.NaN);

    /// <summary>Whether a place of the canvas, from its middle, lies on the node.</summary>
    protected internal virtual bool Covers(Vector2 place)
    {
        Vector2 inside = FromCanvas(place) - Corner, size = Size;
        return inside.X >= 0 && inside.Y >= 0 && inside.X < size.X && inside.Y < size.Y;
    }
}
