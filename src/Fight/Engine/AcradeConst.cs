namespace Yearlight.Engine;

/// <summary>Music rules of the arcade run.</summary>
public static class AcradeConst
{
    /// <summary>Whose music a mission insists on.</summary>
    public enum GameBGMode
    {
        DEFAULT = 0,
        LOCK_P1 = 1,
        LOCK_P2 = 2,
        LOCK_MAP = 3,
    }

    /// <summary>Whose music is playing.</summary>
    public enum GameBGMType
    {
        NONE = 0,
        FIGHTER_P1 = 1,
        FIGHTER_P2 = 2,
        MAP = 3,
        BOSS = 4,
        WAVE = 5,
    }
}
