namespace Yearlight.Data.Challenge;

public static class ChallengeModeConst
{
    /// <summary>Attempts at each stage in a day.</summary>
    public const int DAILY_CHALLENGE_COUNT = 3;

    /// <summary>How often the player may get up again in a run.</summary>
    public const int REVIVE_COUNT = 1;

    /// <summary>For challenges kept apart from the player's save.</summary>
    public const string SAVE_KEY_CHALLENGE_DATA = "ChallengeData";

    public const int TREASURE_BUFF_OPTIONS = 3, REVIVE_BUFF_OPTIONS = 3;

    /// <summary>Seconds of a wave that does not say how long it lasts.</summary>
    public const float WAVE_SPAWN_DELAY = 1.5f;

    public const float BOSS_FOCUS_DURATION = 3, BOSS_CAMERA_ZOOM = 1.5f;

    public const float
        BUFF_ATTACK_MIN = 0.2f, BUFF_ATTACK_MAX = 0.5f,
        BUFF_DEFENSE_MIN = 0.2f, BUFF_DEFENSE_MAX = 0.5f,
        BUFF_HEAL_MIN = 0.3f, BUFF_HEAL_MAX = 0.5f,
        BUFF_CRIT_RATE = 0.15f, BUFF_ARMOR_DURATION = 5, BUFF_COOLDOWN_REDUCTION = 0.3f,
        REVIVE_ATTACK_BUFF = 0.3f, REVIVE_DEFENSE_BUFF = 0.3f, REVIVE_HEAL_RATE = 0.02f;
}
