namespace Yearlight.Engine;

/// <summary>Constants of movement that fighters, bullets and modes share.</summary>
public static class GameConst
{
    /// <summary>Minutes until one point of online energy comes back.</summary>
    public const int OL_ENERGY_RECOVER_MINUTES = 20;

    public static readonly Fix64 JUMP_RATE = Fix64.One;
    public static readonly Fix64 JUMP_DAMPING_RATE = new(0.03f);
    public static readonly Fix64 SPEED_RATE = new(0.95f);
    public static readonly Fix64Vector2 BEHIT_VEC_RATE = new(1, 1);
    public static readonly Fix64 BULLET_SPEED_RATE = Fix64.One;
    public static readonly Fix64 BULLET_ADD_SPEED_RATE = Fix64.One;

    /// <summary>Added to the falling speed in each logic frame.</summary>
    public static readonly Fix64 GRAVITY = new(1.4f);

    public static readonly Fix64 GRAVITY_MAX = new(30);

    /// <summary>How far the two sides may be apart.</summary>
    public static readonly Fix64Vector2 MAX_PLAYER_DISTANCE = new(11, 11);

    /// <summary>What the player chose to play.</summary>
    public enum GameMode
    {
        STORY = 0,
        SINGLE_ACRADE = 1,
        TEAM_ACRADE = 2,
        SINGLE_VS_2P = 3,
        TEAM_VS_2P = 4,
        SINGLE_VS_CPU = 5,
        TEAM_VS_CPU = 6,
        TRAINING = 7,
        TUTORIAL = 8,
        SINGLE_VS_OL = 9,
        TEAM_VS_OL = 10,

        /// <summary>A challenge.</summary>
        CUSTOM = 11,
    }
}
