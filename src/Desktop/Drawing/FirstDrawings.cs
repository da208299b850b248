using Microsoft.Xna.Framework;
using Yearlight.Platform.Drawing;
using Yearlight.Platform.Drawing.Painting;

namespace Yearlight.Desktop.Drawing;

/// <summary>
/// Has each shader draw once as soon as the first screen has its pictures, one in a frame. A graphics driver compiles it then, and not in the middle of a fight.
/// </summary>
internal sealed class FirstDrawings(BrushDrawer drawer)
{
    private readonly Queue<string> _shaders = new(ShaderLibrary.Names);
    private readonly Brush _brush = new();

    /// <summary>Draws something that whoever paints next paints over.</summary>
    public void Next()
    {
        if (_shaders.Count == 0 || !drawer.Textures.IsIdle || drawer.Textures.Get(Shapes.Sheet) == null) return;
        _brush.Clear();
        _brush.Material = Materials.Named(_shaders.Dequeue());
        _brush.Draw(Shapes.Sheet, Shapes.Disc, new Area(0, 0, 1, 1), Colour.White);
        drawer.Draw(_brush, Matrix.Identity);
    }
}
