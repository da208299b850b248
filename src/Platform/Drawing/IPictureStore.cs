using Yearlight.Platform.Assets;

namespace Yearlight.Platform.Drawing;

/// <summary>Pictures on the drawing device. They load by themselves when first drawn; a loading screen asks for them earlier.</summary>
public interface IPictureStore
{
    /// <summary>Completes when the picture can be drawn; also when it could not be read, which is logged once.</summary>
    Task Load(Picture picture);
}
