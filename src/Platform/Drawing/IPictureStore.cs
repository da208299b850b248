using Yearlight.Platform.Assets;
using Yearlight.Platform.Objects;

namespace Yearlight.Platform.Drawing;

/// <summary>Pictures on the drawing device. They load by themselves when first drawn; a loading screen asks for them earlier.</summary>
public interface IPictureStore
{
    /// <summary>Completes when the picture can be drawn. One that cannot be read is logged once; if its bundle is damaged, the task says so.</summary>
    Task Load(Picture picture);

    /// <summary>The same for everything that an object and those below it show, also while they are switched off.</summary>
    Task Load(SceneObject root) => Task.WhenAll(root.GetAll<SceneRenderer>(inactiveToo: true).SelectMany(renderer => renderer.Pictures).Select(Load));
}
