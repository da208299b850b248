namespace Yearlight.Player.Ads;

/// <summary>What has to rest between two ads.</summary>
public enum AdsCDTag
{
    ADD_GHOST = 0,
    ADD_EXP = 1,
    ADD_TICKET = 2,
    LOADING = 3,
}
