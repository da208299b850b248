using Yearlight.App.Kit;
using Yearlight.Engine.Models;
using Yearlight.Online.Protocol.Records;
using Yearlight.Online.Sessions;

namespace Yearlight.Ui.Online;

/// <summary>Who sits on one side of the room, and what he is doing.</summary>
public sealed class OLPlayerInfoUI : UiNode
{
    private readonly Text nameTxt, lvTxt;
    private readonly FaceFrame face;
    private readonly DelayText delayText;
    private readonly DeviceIcons _devices;
    private readonly UiNode readyMark, adIngMark, selectIngMark, _ownMark;

    public OLPlayerInfoUI()
    {
        Size = new(330, 150);
        face = Add(new FaceFrame("m").At(0, 6));
        nameTxt = Add(new Text("", "heading", "white") { MaxWidth = 176 }.Rimmed().At(92, 22));
        lvTxt = Add(new Text("", "label", "lamp").Rimmed().At(92, 60));
        _devices = Add(new DeviceIcons().At(136, 45));
        delayText = Add(new DelayText("tag").At(212, 60));
        _ownMark = Add(new Image("choice-on").At(6, 88, 50, 30));
        _ownMark.Add(new Text("我", "label", "ink", 0.5f)).Middle();
        readyMark = Mark("choice-on", "ready", "已准备", "ink");
        adIngMark = Mark("choice", "video", "看广告", "bone");
        selectIngMark = Mark("choice", "picking", "选人中", "bone");
        setPlayer(null);
    }

    public void setPlayer(PlayerInfo? playerInfo)
    {
        face.Face = playerInfo != null && GlobalModel.I.fighterModel.IsExistFighter(playerInfo.faceFighterId)
            ? GlobalModel.I.fighterModel.GetFighterParam(playerInfo.faceFighterId).faceFight : null;
        nameTxt.Content = playerInfo?.name ?? "";
        _devices.Show(playerInfo);
        _ownMark.ActiveSelf = playerInfo != null && playerInfo.userId == ClientKCPNetCtrl.I?.Self.UserId;        // two may have the same name and face
        if (playerInfo == null) return;
        lvTxt.Content = $"L{playerInfo.level}";
        delayText.setDelay(playerInfo.rtt);
        updatePlayerStatus(playerInfo);
    }

    public void updatePlayerStatus(PlayerInfo playerInfo)
    {
        readyMark.ActiveSelf = playerInfo.isReady;
        adIngMark.ActiveSelf = playerInfo.isAds;
        selectIngMark.ActiveSelf = !playerInfo.isReady && playerInfo.actionStatus == PlayerActionStatus.SELECTING;
    }

    private UiNode Mark(string slab, string icon, string words, string colour)
    {
        UiNode mark = Add(new UiNode().At(88, 88, 126, 40)).Hidden();
        mark.Add(new Image(slab).Filling());
        mark.Add(new Image("icon-" + icon).At(14, 4, 32, 32));
        mark.Add(new Text(words, "label", colour).At(50, 20));
        return mark;
    }
}
