namespace Yearlight.Player.Saves;

/// <summary>Editions of the game.</summary>
public static class PublishConst
{
    /// <summary>What a button or a setting may be limited to.</summary>
    public enum TargetPlatform
    {
        WEBGL_TOVO_PC = 0,
        ANDROID_TOVO_QLM = 1,
        ANDROID = 2,
        WINDOWS = 3,
        DISABLE = 4,
    }
}
