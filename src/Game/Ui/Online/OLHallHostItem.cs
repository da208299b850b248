using Yearlight.App.Kit;
using Yearlight.App.Kit.Focus;
using Yearlight.Engine.Models;
using Yearlight.Online.Discovery;
using Yearlight.Online.Hall;
using Yearlight.Online.Protocol.Records;

namespace Yearlight.Ui.Online;

/// <summary>A room that can be joined.</summary>
public sealed class OLHallHostItem : PointedBtn
{
    private readonly Image _card, _join, _lock;
    private readonly Text nameTxt, statusTxt, playerTxt, openTxt, versionTxt, _beside, _joinText;
    private readonly FaceFrame faceImg;
    private readonly DelayText delayText;
    private readonly DeviceIcons _devices;

    public OLHallHostItem()
    {
        Size = new(868, 140);
        _card = Add(new Image("card").Filling());
        faceImg = Add(new FaceFrame("l").At(26, 22));
        nameTxt = Add(new Text("", "heading", "white") { MaxWidth = 270 }.At(156, 40));
        _beside = Add(new Text("", "label", "bone") { MaxWidth = 270 }.At(158, 76));
        _devices = Add(new DeviceIcons().At(156, 94));
        versionTxt = Add(new Text("", "tag", "mist") { MaxWidth = 150 }.At(236, 110));
        Add(new Text("模式", "tag", "mist", 0.5f).At(480, 40));
        statusTxt = Add(new Text("", "menu", "white", 0.5f) { MaxWidth = 120 }.At(480, 76));
        Add(new Text("人数", "tag", "mist", 0.5f).At(590, 40));
        playerTxt = Add(new Text("", "menu", "white", 0.5f) { MaxWidth = 90 }.At(590, 76));
        Add(new Image("icon-signal").At(657, 26, 30, 30));
        delayText = Add(new DelayText(align: 0.5f).At(672, 76));
        openTxt = Add(new Text("", "tag", "foam", 0.5f).At(794, 36));
        _lock = Add(new Image("icon-lock").At(704, 58, 34, 34).Hidden());
        _join = Add(new Image("choice").At(744, 56, 100, 40));
        _joinText = Add(new Text("加入", "label", "bone", 0.5f).At(794, 76));
    }

    /// <summary>A host on the local network.</summary>
    public DiscoveryResponse? data
    {
        get;
        set
        {
            field = value;
            updateByData();
        }
    }

    /// <summary>A room of a room server.</summary>
    public WANRoomDto? wanData
    {
        get;
        set
        {
            field = value;
            updateByWANData();
        }
    }

    public bool IsFull() => wanData?.IsFull ?? data?.roomInfo is { } room && room.playerNum >= room.maxPlayerNum;

    public bool IsNeedPass() => wanData?.NeedsPass == true;

    public override void CallSelect()
    {
        base.CallSelect();
        if (data != null) OLHallCtrl.I?.JoinRoom(data);
        else if (wanData != null) OLHallCtrl.I?.JoinRoom(wanData);
    }

    protected override void UpdateByFocus(bool v) => ShowLook();

    private void updateByData()
    {
        if (data == null) return;
        ShowOwner(data.playerInfo);
        _devices.Show(null);
        versionTxt.At(158, 110);
        _beside.Content = data.roomInfo?.roomName ?? "";
        if (data.roomInfo is { } room) ShowRoom(room.gameMode, room.playerNum, room.maxPlayerNum);
        versionTxt.Content = "版本号：" + data.gameVersionLabel;
    }

    private void updateByWANData()
    {
        if (wanData == null) return;
        PlayerInfo? owner = wanData.playerCount > 0 ? wanData.Owner : null;
        ShowOwner(owner);
        _devices.Show(owner);
        if (owner != null) versionTxt.Content = "版本号：" + owner.gameVersionLabel;
        if (!string.IsNullOrEmpty(wanData.roomName)) (nameTxt.Content, _beside.Content) = (wanData.roomName, owner?.name ?? "");
        ShowRoom(wanData.gameMode, wanData.playerCount, wanData.limitPlayerCount);
    }

    private void ShowOwner(PlayerInfo? owner)
    {
        if (owner == null) return;
        nameTxt.Content = owner.name;
        delayText.setDelay(owner.rtt);
        if (GlobalModel.I.fighterModel.IsExistFighter(owner.faceFighterId))
            faceImg.Face = GlobalModel.I.fighterModel.GetFighterParam(owner.faceFighterId).face;
    }

    private void ShowRoom(StatusGameMode gameMode, int players, int most)
    {
        statusTxt.Content = gameMode == StatusGameMode.SINGLE ? "经典模式" : "小队模式";
        playerTxt.Content = $"{players}/{most}人";
        openTxt.Content = IsNeedPass() ? "需要密码" : "开放中";
        _lock.ActiveSelf = IsNeedPass();
        ShowLook();
    }

    /// <summary>A full room can still be tried: somebody may just have left it.</summary>
    private void ShowLook()
    {
        bool isFull = IsFull();
        _card.Show(HasFocus ? "card-focus" : isFull ? "card-done" : "card");
        _join.Show(HasFocus ? "choice-lit" : "choice");
        _joinText.Content = isFull ? "已满" : "加入";
        _joinText.Colour = Theme.Current.Colour(HasFocus ? "ink" : isFull ? "mist" : "bone");
        nameTxt.Colour = Theme.Current.Colour(HasFocus ? "flame" : isFull ? "mist" : "white");
        faceImg.IsShaded = isFull;
    }
}
