using Yearlight.Engine.Models;
using Yearlight.Engine.Sound;
using Yearlight.Online.Protocol;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Protocol.Records;
using Yearlight.Online.Rooms;
using Yearlight.Online.Sessions;

namespace Yearlight.Online.Chat;

/// <summary>Turns what players write, and what happens in the room, into lines of the chat. It listens in fights too.</summary>
public sealed class OLChatManager(ClientMsgEventManager messages, OLRoomModel room, ClientGlobalParams self)
{
    private const byte Ready = 1, NotReady = 2;

    /// <summary>A new line, already in the room's list.</summary>
    public event Action<ChatMsgDto>? Added;

    /// <summary>Listens from now on, as long as the program runs.</summary>
    public void Init()
    {
        messages.RegisterEvent(ProtocolIDEnum.MsgPlayerChat, onReceiveChat);
        messages.RegisterEvent(ProtocolIDEnum.MsgRoomStatus, onReceiveState);
        messages.RegisterEvent(ProtocolIDEnum.JoinRoom, onReceiveJoin);
    }

    public void onPlayerExit(PlayerInfo exitPlayer) => addSystemMsg(exitPlayer.name + " 离开房间 !");

    /// <summary>Another program keeps the room from being found. The host goes on trying.</summary>
    public void onRoomHidden() => addSystemMsg("端口被其他程序占用，附近的玩家暂时找不到这个房间，正在重试...");

    public void onGameFinish() => addSystemMsg("对战结束 !");

    private void onReceiveChat(BaseProtocol received)
    {
        var msg = (MsgPlayerChat)received;
        if (msg.message.Length == 0) return;
        string name = room.getPlayerInfo(msg.UserID)?.name ?? msg.sender?.name ?? "";       // nobody writes in another's name
        Add(new ChatMsgDto { sender = name, msg = msg.message, isSelfSend = msg.ConnID == self.ConnId });
    }

    private void onReceiveState(BaseProtocol received)
    {
        var msg = (MsgRoomState)received;
        if (room.getPlayerInfo(msg.UserID) is { } player)
        {
            if (msg.readyState == Ready) addSystemMsg(player.name + " 准备好了 !");
            if (msg.readyState == NotReady) addSystemMsg(player.name + " 取消准备 !");
        }
        if (msg.startState != 0) addSystemMsg("即将开始对战...");
    }

    private void onReceiveJoin(BaseProtocol received)
    {
        GlobalAudioCtrl.I?.SFX(UISound.MSG);
        addSystemMsg(((JoinRoomMsg)received).playerInfo?.name + " 加入房间 !");
    }

    private void addSystemMsg(string msg) => Add(ChatMsgDto.createSystemMsg(msg));

    private void Add(ChatMsgDto line)
    {
        room.addChatMsg(line);
        Added?.Invoke(line);
    }
}
