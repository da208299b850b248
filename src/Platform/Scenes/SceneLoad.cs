namespace Yearlight.Platform.Scenes;

/// <summary>A scene on its way. It waits at 0.9 until its activation is allowed.</summary>
public sealed class SceneLoad(string name, Scene scene, bool activates) : IProgress<float>
{
    public string Name { get; } = name;

    public bool AllowActivation { get; set; } = activates;

    /// <summary>0 to 0.9 while preparing, 1 once the scene is on.</summary>
    public float Progress { get; private set; }

    /// <summary>Prepared: only the activation is missing.</summary>
    public bool IsReady => Preparation is { IsCompleted: true };

    public bool IsDone { get; private set; }

    internal Scene Scene { get; } = scene;

    internal Task? Preparation { get; private set; }

    void IProgress<float>.Report(float value) => Progress = Math.Clamp(value, 0, 1) * 0.9f;

    internal void Begin()
    {
        try
        {
            Preparation = Scene.Prepare(this);
        }
        catch (Exception failure)
        {
            Preparation = Task.FromException(failure);
        }
    }

    /// <summary>A preparation that failed is reported; the scene comes up with what there is.</summary>
    internal bool CheckReady()
    {
        if (!IsReady) return false;
        if (Progress < 0.9f)
        {
            Progress = 0.9f;
            if (Preparation!.Exception is { } failure) Log.Error($"Preparing the scene \"{Name}\"", failure.InnerException ?? failure);
        }
        return true;
    }

    internal void Finish()
    {
        Progress = 1;
        IsDone = true;
    }
}
