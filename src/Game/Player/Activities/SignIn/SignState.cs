namespace Yearlight.Player.Activities.SignIn;

/// <summary>How one of the seven lamps stands.</summary>
public enum SignState
{
    Wait = 0,
    Available = 1,
    Claimed = 2,

    /// <summary>Its day is over; a video still lights it.</summary>
    Makeup = 3,
}
