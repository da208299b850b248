namespace Yearlight.Online.Protocol.Messages;

/// <summary>Where a player's online game stands; the round's steps are also what players report to the host.</summary>
public enum NetGameState : byte
{
    NOT_IN_ROOM = 0,
    PREPAIR = 1,
    ENTER_GAME = 2,
    ROUND_READY = 5,
    ROUND_START = 6,
    GAME_ING = 7,
    ROUND_FIN = 8,
    ROUND_FIN_SYNC = 9,
    GAME_FIN = 20,
    GAME_FIN_SYNC = 21,
}
