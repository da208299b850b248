using System.Numerics;
using Yearlight.Platform.Assets;
using Yearlight.Platform.Drawing;

namespace Yearlight.Platform.Ui;

/// <summary>A drawn letter.</summary>
/// <param name="Sheet">None for letters without a picture, such as the space.</param>
/// <param name="Part">Its pixels on the sheet.</param>
/// <param name="Offset">Pixels from the place of the pen on the base line to the picture's upper left corner; y points down.</param>
public readonly record struct Glyph(Picture? Sheet, Area Part, Vector2 Offset);
