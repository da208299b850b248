namespace Yearlight.Player.Ads.Analytics;

/// <summary>Everything that is counted. A video counts when it has paid.</summary>
public static class AnalyticsEvent
{
    public const string GameModeArcardTeam = "game_mode_team";
    public const string GameModeArcardSingle = "game_mode_single";
    public const string GameModeTrain = "game_mode_train";
    public const string GameModeOnline = "game_mode_online";
    public const string GameModeArcardContinue = "game_mode_continue";
    public const string GameModeCpuTeam = "game_mode_cpu_team";
    public const string GameModeCpuSingle = "game_mode_cpu_single";
    public const string AD_VIDEO_OL_ROOM = "ad_video_ol_room";
    public const string AD_INTER_OL_ROOM = "ad_inter_ol_room";
    public const string AD_VIDEO_TRY_FIGHTER = "ad_video_try_fighter";
    public const string AD_VIDEO_TRY_FIGHTER_OL = "ad_video_try_fighter_ol";
    public const string AD_OPEN_SCREEN = "ad_open_screen";
    public const string AD_VIDEO_ACRADE_REWARD = "ad_video_acrade_reward";
    public const string AD_VIDEO_ACRADE_CONTINUE = "ad_video_acrade_continue";
    public const string AD_VIDEO_EXP = "ad_video_exp";
    public const string AD_VIDEO_TRY_TICKET = "ad_video_try_ticket";
    public const string AD_VIDEO_GHOST = "ad_video_ghost";
    public const string AD_VIDEO_HOOK_REWARD = "ad_video_hook_reward";
    public const string AD_VIDEO_OL_ENERGY = "ad_video_ol_energy";
    public const string AD_VIDEO_SIGN = "ad_video_sign";
    public const string AD_VIDEO_SIGN_GETALL = "ad_video_sign_getall";
    public const string AD_OL_PRESENT = "ad_ol_present";
    public const string AD_OL_UPGRADE = "ad_ol_upgrade";
    public const string AD_PLAYER_RENAME = "ad_player_rename";
    public const string AD_LOADING = "ad_loading";
    public const string AD_CHALLENGE_RELIVE = "ad_challenge_relive";
}
