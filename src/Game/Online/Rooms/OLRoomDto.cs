using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Protocol.Records;

namespace Yearlight.Online.Rooms;

/// <summary>What the players of a room have agreed on so far.</summary>
public sealed class OLRoomDto
{
    public StatusGameMode gameMode { get; set; } = StatusGameMode.TEAM;

    public StatusHPMode hpMode { get; set; } = StatusHPMode.P100;

    public StatusTimeMode timeMode { get; set; } = StatusTimeMode.S60;

    public int playerNum { get; set; }

    public int maxPlayerNum { get; set; } = 2;

    public StatusLock lockState { get; set; }

    /// <summary>The host's picks.</summary>
    public RoomSelectDto? p1Select { get; set; }

    /// <summary>The guest's picks.</summary>
    public RoomSelectDto? p2Select { get; set; }

    /// <summary>The stage's id; empty until one is chosen.</summary>
    public string mapSelect { get; set; } = "";

    /// <summary>Takes what the message says. Whoever is neither started nor listed as ready is free again.</summary>
    /// <param name="ownUserId">This machine's player.</param>
    public void UpdateByMsg(MsgRoomState msg, byte ownUserId)
    {
        if (Enum.IsDefined(msg.gameMode)) gameMode = msg.gameMode;
        if (Enum.IsDefined(msg.hpMode)) hpMode = msg.hpMode;
        if (Enum.IsDefined(msg.timeMode)) timeMode = msg.timeMode;
        bool isWhole = msg.syncMode == 1;
        if (isWhole || msg.p1Select?.isSelected() == true) p1Select = msg.p1Select;
        if (isWhole || msg.p2Select?.isSelected() == true) p2Select = msg.p2Select;
        if (isWhole || msg.mapSelect != "") mapSelect = msg.mapSelect;
        lockState = msg.startState != 0 ? StatusLock.START
            : msg.roomPlayerList.Exists(player => player.userId == ownUserId && player.isReady) ? StatusLock.READY
            : StatusLock.NONE;
    }
}
