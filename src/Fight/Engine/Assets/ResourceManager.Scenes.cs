using Yearlight.Battle.Scenes;
using Yearlight.Platform.Scenes;

namespace Yearlight.Engine.Assets;

/// <content>Scenes that are loaded in the background and wait until they are shown.</content>
public static partial class ResourceManager
{
    /// <summary>Where a waiting scene stands.</summary>
    private const float Ready = 0.9f;

    /// <summary>Loads a scene. Unless it is shown at once, it waits for <see cref="showLoadedScene"/>.</summary>
    public static async Task LoadScene(string id, bool showSceneAfterLoad,
        LoadProgressHandler? progressHandler = null, LoadCompleteHandler? completeHandler = null)
    {
        SceneLoad load = _sceneAsync = GlobalCtrl.I?.LoadSceneAsync(id) ?? GameHost.I.Scenes.LoadInBackground(id);
        while (!load.IsDone && !load.IsReady && load.Progress < Ready)
        {
            progressHandler?.Invoke(load.Progress);
            await Task.Yield();
        }
        if (showSceneAfterLoad) Show(load);
        completeHandler?.Invoke();
    }

    public static void showLoadedScene()
    {
        if (_sceneAsync != null) Show(_sceneAsync);
        _sceneAsync = null;
    }

    public static bool SceneLoaded() => _sceneAsync is { } load && (load.IsReady || load.Progress >= Ready);

    private static void Show(SceneLoad scene)
    {
        GlobalCtrl.BeforeShowing(scene);
        scene.AllowActivation = true;
    }
}
