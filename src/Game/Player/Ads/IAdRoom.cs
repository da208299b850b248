namespace Yearlight.Player.Ads;

/// <summary>The online room in which the player is, as ads see it: its host keeps his place while one plays.</summary>
public interface IAdRoom
{
    /// <summary>In a room, choosing or fighting.</summary>
    bool IsRoomGaming { get; }

    /// <summary>Asks the host whether the player may be away for an ad. No answer within a few seconds is a no.</summary>
    void AskForAd(Action<bool> answer);

    /// <summary>Tells the host that the ad is over; nothing when none was announced.</summary>
    void EndAd();
}
