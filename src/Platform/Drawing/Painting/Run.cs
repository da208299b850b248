using Yearlight.Platform.Assets;

namespace Yearlight.Platform.Drawing.Painting;

/// <summary>Rectangles in a row that share a picture and a material, so that the device draws them at once.</summary>
/// <param name="First">The first of them; each has four corners.</param>
public readonly record struct Run(Picture Picture, Material? Material, int First, int Count);
