namespace Yearlight.Engine.Settings;

/// <summary>The sizes of the picture that the settings offer: parts of the screen, worked out again only for another screen.</summary>
public static class ResolutionUtil
{
    private static readonly float[] Scales = [0.25f, 0.5f, 0.75f, 1];

    private static List<ResolutionVO> _resolutions = [];
    private static (int Width, int Height) _screen;

    public static List<ResolutionVO> GetResolutions()
    {
        if (Screen() == _screen) return _resolutions;
        _screen = Screen();
        return _resolutions = [.. Scales.Select(ResolutionVO.BuildByScreenScale)];
    }

    public static ResolutionVO GetCurrentResolution() => GetResolutions()[^1];

    /// <summary>The screen that the window stands on; the usual canvas when there is no window.</summary>
    internal static (int Width, int Height) Screen() => GameHost.Current?.Find<IWindow>()?.ScreenResolution ?? (1280, 720);
}
