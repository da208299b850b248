using Yearlight.Platform.Assets;

namespace Yearlight.Platform.Drawing.Figures;

/// <summary>Colours that a picture takes on while it is loaded: the second player's.</summary>
/// <param name="Cubes">For every colour of the picture, what to add to it.</param>
/// <param name="IsLight">The picture is a sheet of light.</param>
public sealed record PictureDye(Picture Cubes, bool IsLight);
