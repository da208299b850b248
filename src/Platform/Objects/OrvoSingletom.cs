namespace Yearlight.Platform.Objects;

/// <summary>A component of which one lives for the whole run of the program. A second one takes its object with it.</summary>
public abstract class OrvoSingletom<T> : SceneSingletom<T> where T : OrvoSingletom<T>
{
    protected override void Installed() => Owner.SurvivesSceneChange = true;

    protected override void Refused() => Owner.Destroy();
}
