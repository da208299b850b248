using Yearlight.Platform.Objects;

namespace Yearlight.Platform.Scenes;

/// <summary>A scene builds its objects in code.</summary>
public abstract class Scene
{
    /// <summary>What takes time and needs no living object; runs while the old scene is still on.</summary>
    public virtual Task Prepare(IProgress<float> progress) => Task.CompletedTask;

    /// <summary>Builds the scene's objects. The old scene is gone by now.</summary>
    public abstract void Build(World world);
}
