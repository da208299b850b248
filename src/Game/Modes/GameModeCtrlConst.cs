namespace Yearlight.Modes;

/// <summary>What all modes with rounds share.</summary>
public static class GameModeCtrlConst
{
    public enum RoundFinishType
    {
        KO = 0,
        TIME_OVER = 1,
    }

    public enum SkipStatus
    {
        /// <summary>The skip key does nothing.</summary>
        DISABLE = 0,

        ENABLE = 1,

        /// <summary>The screen is closing over what was skipped.</summary>
        SKIPED = 2,
    }
}
