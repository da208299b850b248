using System.Globalization;
using Yearlight.App.Kit.Dialogs;
using Yearlight.Engine.Models;
using Yearlight.Online.Discovery;
using Yearlight.Online.Protocol;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Protocol.Records;
using Yearlight.Online.Rooms;
using Yearlight.Online.Sessions;
using Yearlight.Player.Account.Requests;

namespace Yearlight.Online.Hall;

/// <summary>
/// Opens rooms and joins them. On the local network this machine hosts its room itself; a room server keeps its rooms.
/// Whatever fails is told to the player, and the hall goes on.
/// </summary>
public sealed class OLHallCtrl(IHallScreen screen)
{
    private const string OwnHost = "127.0.0.1";
    private const string CreateFailed = "创建房间失败", JoinFailed = "加入房间失败", CreateRefused = "onReceiveCreateReply failed";

    private bool _isCreating, _isJoining;

    public delegate void CreateHostRoomCallbackHandler(bool success, string? message);

    /// <summary>The hall that is open.</summary>
    public static OLHallCtrl? I { get; private set; }

    /// <summary>Waits for the room that is being made.</summary>
    public CreateHostRoomCallbackHandler? createHostServerCallback { get; private set; }

    public bool isInited { get; private set; }

    private static ClientKCPNetCtrl Client => ClientKCPNetCtrl.I!;

    private static ServerKCPNetCtrl Host => ServerKCPNetCtrl.I!;

    private static bool IsLocal => OLManager.OLMode == OLMode.LAN;

    private static ServerInfoDto Server => OLManager.ServerInfo ?? new ServerInfoDto();

    /// <summary>Gets the player ready to connect. When that fails, the hall's next showing tries again.</summary>
    public void Init()
    {
        I = this;
        try
        {
            Client.StartClient();
            Client.updatePlayerInfo(OLPlayerService.GetCurrentPlayerInfo());
            Client.Messages.RegisterEvent(ProtocolIDEnum.JoinRoomReply, onReceiverJoinReply);
            Client.Messages.RegisterEvent(ProtocolIDEnum.CreateRoomReply, onReceiveCreateReply);
            isInited = true;
        }
        catch (Exception failure)
        {
            Log.Error("Opening the hall", failure);
        }
    }

    /// <summary>Looks for hosts on the local network.</summary>
    public void FindHost(FoundHostHandler onServerFound) => Client.FindHost(onServerFound);

    /// <summary>The hall closes. The player stays in the room that he is in, but comes into none any more.</summary>
    public void Destroy()
    {
        if (I == this) I = null;
        if (!isInited) return;
        isInited = false;
        Client.Messages.RemoveEvent(ProtocolIDEnum.JoinRoomReply, onReceiverJoinReply);
        Client.Messages.RemoveEvent(ProtocolIDEnum.CreateRoomReply, onReceiveCreateReply);
        StopListening();
        if (!_isCreating && !_isJoining) return;
        Host.StopServer();
        Client.DisConnect();
    }

    /// <summary>Opens a room. The callback hears once what came of it.</summary>
    public void CreateHostRoom(CreateHostRoomCallbackHandler callback)
    {
        if (IsLocal)
        {
            doCreateHostRoomLAN(callback);
            return;
        }
        screen.AskRoomName(new OLRoomNameParamVO
        {
            title = "创建房间",
            roomName = genRoomName(),
            handler = named => doCreateHostRoomWAN(named, callback),
            cancelHandler = () => callback(false, "用户取消"),
        });
    }

    /// <summary>Joins a host that was found on the local network.</summary>
    public void JoinRoom(DiscoveryResponse hostData)
    {
        if (!IsSameVersion(hostData.gameVersion)) return;
        BeginJoin();
        OLRoomModel.I.roomName = hostData.roomInfo?.roomName ?? "";         // the host itself tells it only to who looks for rooms
        Client.Connect(hostData, (isConnect, isInited) => onJoinConnected(isConnect, isInited, new JoinRoomMsg()));
    }

    /// <summary>Joins a room of the chosen server, which judges the password.</summary>
    public void JoinRoom(WANRoomDto hostData)
    {
        if (!IsSameVersion(hostData.gameVersion)) return;
        if (!hostData.NeedsPass)
        {
            JoinRoomStep2(hostData, null);
            return;
        }
        DialogManager.I?.Prompt("请输入房间密码", (succ, pass) =>
        {
            if (succ) JoinRoomStep2(hostData, pass);
        });
    }

    public void JoinRoomStep2(WANRoomDto hostData, string? roomPass)
    {
        BeginJoin();
        Client.Connect(Server.serverIp ?? "", Server.serverPort, (isConnect, isInited) =>
            onJoinConnected(isConnect, isInited, new JoinRoomMsg { roomId = hostData.roomId, roomPass = roomPass ?? "" }));
    }

    /// <summary>A name for a room whose owner gives none.</summary>
    public static string genRoomName() =>
        string.Create(CultureInfo.InvariantCulture, $"QX-{GameHost.I.Clock.LocalNow:HHmm-ss}{Random.Shared.Next(1, 9)}");

    private static bool IsSameVersion(string? version)
    {
        if (version == GlobalModel.Version) return true;
        DialogManager.I?.Alert(ServerRoomLogic.OtherVersion);
        return false;
    }

    private void doCreateHostRoomLAN(CreateHostRoomCallbackHandler callback)
    {
        Begin(callback);
        try
        {
            StopHost();
            Host.InitServer();
            Host.AddServerEventListener(createHostServerHandler);
            Host.StartServer();
        }
        catch (Exception failure)
        {
            Log.Error("Hosting a room", failure);
            FailCreation(failure.Message);
        }
    }

    private void doCreateHostRoomWAN(OLRoomNameParamVO param, CreateHostRoomCallbackHandler callback)
    {
        Begin(callback);
        ServerKCPNetCtrl.log.Log($"开始连接SERVER... {Server.serverIp} : {Server.serverPort}");
        Client.Connect(Server.serverIp ?? "", Server.serverPort, (isConnect, isInited) =>
            onCreateConnected(isConnect, isInited, param.roomName, param.needPass ? param.roomPass : ""));
    }

    private void Begin(CreateHostRoomCallbackHandler callback)
    {
        createHostServerCallback = callback;
        (_isCreating, _isJoining) = (true, false);
        screen.Tell("正在创建房间…");
    }

    /// <summary>How the host on this machine comes up.</summary>
    private void createHostServerHandler(ServEventType type, object? param)
    {
        switch (type)
        {
            case ServEventType.START:
                ServerKCPNetCtrl.log.Log("主机服务开启！");
                OLRoomModel.I.roomName = genRoomName();
                Client.Connect(OwnHost, (isConnect, isInited) => onCreateConnected(isConnect, isInited, OLRoomModel.I.roomName, ""));
                break;
            case ServEventType.ERROR or ServEventType.STOP:
                FailCreation($"ServEventType.{type}", param is string reason ? $"{CreateFailed}：{reason}" : null);
                break;
        }
    }

    private void onCreateConnected(bool isConnect, bool isInited, string roomName, string roomPass)
    {
        ClientKCPNetCtrl.log.Log(IsLocal ? $"连接本地服务中... {isConnect} / {isInited}" : $"连接SERVER服务中... {isConnect} / {isInited}");
        if (!_isCreating) return;
        if (!isConnect) FailCreation(CreateRefused);
        if (!isInited) return;
        ClientKCPNetCtrl.log.Log("发送创建房间消息");
        OLPlayerService.updatePlayerInputType(Client.playerInfo);
        Client.SendMsg(new CreateRoomMsg { roomName = roomName, roomPass = roomPass, playerInfo = Client.playerInfo });
    }

    private void onReceiveCreateReply(BaseProtocol msg)
    {
        var reply = (CreateRoomReplyMsg)msg;
        ClientKCPNetCtrl.log.Log($"收到创建房间回复消息 {reply.succ}");
        if (!_isCreating) return;
        if (!reply.succ)
        {
            FailCreation(CreateRefused, reply.message);
            return;
        }
        StopListening();
        if (!IsLocal) Client.Self.UserId = reply.UserID;
        Client.playerInfo.userType = PlayerUserType.HOST;
        Client.playerInfo.userId = Client.Self.UserId;
        OLRoomModel.I.addRoomPlayer(Client.playerInfo);
        if (IsLocal)
        {
            Host.MakeActive();
            Host.StartDiscoveryServer(onDiscoveryRequest);
            if (!Host.IsFindable) OLManager.I?.chatManager.onRoomHidden();
        }
        _isCreating = false;
        screen.EnterRoom();
        EndCreation(true, null);
    }

    /// <summary>Tells the player, and leaves nothing behind that the next try would meet.</summary>
    private void FailCreation(string cause, string? told = null)
    {
        if (!_isCreating) return;
        StopHost();
        Client.DisConnect();
        DialogManager.I?.Alert(string.IsNullOrEmpty(told) ? CreateFailed : told);
        EndCreation(false, cause);
        screen.RefreshRooms();              // connecting had ended the search
    }

    private void EndCreation(bool success, string? message)
    {
        CreateHostRoomCallbackHandler? callback = createHostServerCallback;
        createHostServerCallback = null;
        _isCreating = false;
        screen.Tell("");
        callback?.Invoke(success, message);
    }

    private void BeginJoin()
    {
        if (_isCreating) EndCreation(false, null);
        StopHost();
        _isJoining = true;
        screen.Tell("正在加入房间…");
    }

    private void onJoinConnected(bool isConnect, bool isInited, JoinRoomMsg request)
    {
        ClientKCPNetCtrl.log.Log($"JoinRoom {isConnect} / {isInited}");
        if (!isConnect)
        {
            FailJoin(null);
        }
        else if (isInited)
        {
            OLPlayerService.updatePlayerInputType(Client.playerInfo);
            request.playerInfo = Client.playerInfo;
            Client.SendMsg(request);
        }
    }

    private void onReceiverJoinReply(BaseProtocol msg)
    {
        var reply = (JoinRoomReplyMsg)msg;
        if (!_isJoining) return;
        if (!reply.succ)
        {
            Client.DisConnect();
            FailJoin(reply.message);
            return;
        }
        Client.playerInfo.userType = PlayerUserType.CLIENT;
        if (reply.UserID != 0) Client.playerInfo.userId = Client.Self.UserId = reply.UserID;
        _isJoining = false;
        screen.Tell("");
        screen.EnterRoom();
    }

    private void FailJoin(string? told)
    {
        _isJoining = false;
        screen.Tell("");
        DialogManager.I?.Alert(string.IsNullOrEmpty(told) ? JoinFailed : told);
        screen.RefreshRooms();
    }

    /// <summary>What those who look for rooms are told of this one.</summary>
    private static void onDiscoveryRequest(DiscoveryResponse response)
    {
        OLRoomDto room = OLRoomModel.I.roomStatus;
        response.playerInfo = Client.playerInfo;
        response.gameVersion = GlobalModel.Version;
        response.gameVersionLabel = GlobalModel.VersionLabel;
        response.roomInfo = new RoomInfo
        {
            gameMode = room.gameMode,
            playerNum = room.playerNum,
            maxPlayerNum = room.maxPlayerNum,
            roomName = OLRoomModel.I.roomName,
        };
    }

    /// <summary>The host on this machine ends without telling the hall.</summary>
    private void StopHost()
    {
        StopListening();
        Host.StopServer();
    }

    private void StopListening()
    {
        if (Host.serverService != null) Host.RemoveServerEventListener(createHostServerHandler);
    }
}
