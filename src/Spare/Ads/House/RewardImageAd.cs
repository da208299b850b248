using Yearlight.Platform.Loop;

namespace Yearlight.Spare.Ads.House;

/// <summary>Shows pictures from files, one after the other, round and round.</summary>
public sealed class RewardImageAd : UiNode
{
    private readonly Image imageDisplay;
    private List<string> imageFiles = [];
    private int currentIndex = -1;
    private Routine? _show;

    public RewardImageAd() => imageDisplay = Add(new Image(null, 0, 0) { Fit = Fit.Inside }.Filling());

    /// <summary>Seconds for each picture.</summary>
    public float displayDuration { get; init; } = 5;

    public void Show(List<string>? imageFilePath)
    {
        if (imageFilePath is not { Count: > 0 })
        {
            Log.Error("No image files provided!");
            return;
        }
        Stop();
        (imageFiles, currentIndex) = (imageFilePath, -1);
        _show = Run(Pictures());
    }

    public void Stop()
    {
        _show?.Stop();
        _show = null;
    }

    protected override void Destroyed() => imageDisplay.Picture?.Release();

    private System.Collections.IEnumerator Pictures()
    {
        while (true)
        {
            ShowNext();
            yield return Wait.Seconds(displayDuration);
        }
    }

    /// <summary>A file that is no picture leaves the one before it.</summary>
    private void ShowNext()
    {
        currentIndex = (currentIndex + 1) % imageFiles.Count;
        string path = imageFiles[currentIndex];
        if (Load(path) is not { } picture)
        {
            Log.Error("Failed to load image: " + path);
            return;
        }
        imageDisplay.Picture?.Release();
        imageDisplay.Picture = picture;
    }

    private static Picture? Load(string path)
    {
        if (!File.Exists(path))
        {
            Log.Error("File not found: " + path);
            return null;
        }
        try
        {
            return PictureHead.Read(File.ReadAllBytes(path)) == null ? null : new Picture(path, () => File.ReadAllBytes(path));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error("Error loading image: " + failure.Message);
            return null;
        }
    }
}
