using Yearlight.App.Kit;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Online.Protocol.Records;
using Yearlight.Online.Rooms;

namespace Yearlight.Ui.Online;

/// <summary>One side of the room: its player, and whom he has picked. The right side is the left one mirrored.</summary>
public sealed class OLRoomSelectGroup : UiNode
{
    private const int Team = 3;

    private readonly OLPlayerInfoUI playerUI;
    private readonly List<OLFaceItemUI> fighterSelectUIs = [];
    private readonly OLFaceItemUI fzSelectUI;
    private readonly UiNode _panel, _emptySeat;
    private readonly Portrait _figure;
    private string _playersFigure = "";

    public OLRoomSelectGroup(TEAMID team)
    {
        this.team = team;
        Size = new(640, 720);
        _figure = Add(new Portrait(210, 110, 566) { Foot = 560 });
        Add(new LeaningShade(0) { GoesOn = true, Upper = Theme.Current.Colour("night/0"), Lower = Theme.Current.Colour("night/90") }.At(0, 250, 640, 470));
        _panel = Add(new UiNode().Filling());
        playerUI = _panel.Add(new OLPlayerInfoUI().At(290, 104));
        _panel.Add(new Image("panel").At(36, 350, 500, 140));
        for (int i = 0; i < Team; i++) fighterSelectUIs.Add(_panel.Add(Slot("l")).At(58 + i * 112, 370));
        _panel.Add(new Text("辅助", "tag", "lamp").At(418, 376));
        fzSelectUI = _panel.Add(Slot("m")).At(412, 392);
        _emptySeat = Add(new UiNode().Filling());
        _emptySeat.Add(new Image("panel").At(36, 350, 500, 140));
        _emptySeat.Add(new Text("等待对手加入…", "heading", "mist", 0.5f).At(286, 420));
        if (team == TEAMID.P2) Scale = new(-1, 1);
        SetSelfActive(false);
    }

    public TEAMID team { get; }

    /// <summary>The people of the figure that is shown, if any.</summary>
    public SeriesType? people { get; private set; }

    public void updatePlayerInfo(PlayerInfo? playerInfo)
    {
        _playersFigure = playerInfo?.faceFighterId ?? "";
        playerUI.setPlayer(playerInfo);
        SetSelfActive(playerInfo != null);
        ShowFigure();
    }

    /// <summary>An empty side says so.</summary>
    public void SetSelfActive(bool v) => (_panel.ActiveSelf, _figure.ActiveSelf, _emptySeat.ActiveSelf) = (v, v, !v);

    public void updateSelects(OLRoomDto roomStatus)
    {
        int count = OLRoomUtils.FighterCount(roomStatus.gameMode);
        RoomSelectDto? picks = team switch { TEAMID.P1 => roomStatus.p1Select, TEAMID.P2 => roomStatus.p2Select, _ => null };
        for (int i = 0; i < fighterSelectUIs.Count; i++)
        {
            OLFaceItemUI slot = fighterSelectUIs[i];
            slot.ActiveSelf = i < count;
            slot.clear();
            if (picks?.fighterSelect.ElementAtOrDefault(i) is { Length: > 0 } id) slot.setFighter(id, FighterSelectConst.FighterType.FIGHTER);
        }
        fzSelectUI.clear();
        if (picks?.fzSelect is { Length: > 0 } assist) fzSelectUI.setFighter(assist, FighterSelectConst.FighterType.FUZHU);
        ShowFigure();
    }

    private static OLFaceItemUI Slot(string size) => new(size) { mouseEnabled = false, TakesPointer = false };

    /// <summary>The first one picked stands behind the panel; before that, the player's own favourite.</summary>
    private void ShowFigure()
    {
        FighterBaseParam? fighter = fighterSelectUIs[0].getFighter()
            ?? (GlobalModel.I.fighterModel.IsExistFighter(_playersFigure) ? GlobalModel.I.fighterModel.GetFighterParam(_playersFigure) : null);
        _figure.Of(fighter?.avatar);
        people = fighter?.seriesType;
    }
}
