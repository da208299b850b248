using Yearlight.App.Kit;
using Yearlight.App.Kit.Focus;
using Yearlight.Engine.Run;
using Yearlight.Online;
using Yearlight.Online.Rooms;
using Yearlight.Ui.TopBar;

namespace Yearlight.Ui.Online;

public sealed partial class OLRoomStageUI
{
    private readonly DuelGround _ground;
    private readonly List<OLRoomSelectGroup> oLRoomSelectGroups;
    private readonly OLMapItem mapSelectUI;
    private readonly Text playerCountTxt, passTxt, roomNameTxt, _nextStep;
    private readonly List<FocusBtnImg> mainBtns;
    private readonly List<RoomStatusBtn> roomStatusBtns;
    private readonly UiNode hostUIGroup, clientUIGroup;
    private readonly FocusBtnImg readyBtn, cancelReadyBtn, startBtn, _selectBtn;
    private readonly RoomEnergyBar energyBar;
    private readonly KeyBar _keyBar, _typingKeys;

    public OLRoomStageUI()
    {
        _ground = Add(new DuelGround());
        oLRoomSelectGroups = [Add(new OLRoomSelectGroup(TEAMID.P1).At(0, 0)), Add(new OLRoomSelectGroup(TEAMID.P2).At(640, 0))];
        Add(new Image("word-vs").At(556, 180, 176, 152));
        mapSelectUI = Add(new OLMapItem().At(552, 362));
        GameTopUI top = Add(new GameTopUI(GameTopState.OL_HALL, "联机房间") { backToMainMenu = false, backHandler = GoBack });
        roomNameTxt = top.Add(new Text("", "label", "white", 1) { MaxWidth = 300 }.At(984, 28));
        playerCountTxt = top.Add(new Text("", "label", "bone", 1).At(1104, 28));
        passTxt = top.Add(new Text("", "label", "lamp", 1) { MaxWidth = 120 }.At(1240, 28));
        energyBar = top.Add(Buttons.Add(new RoomEnergyBar())).At(400, 4);

        roomStatusBtns =
        [
            Setting(0, StatusType.HP, "生命", new("100%", "1"), new("200%", "2"), new("300%", "3")),
            Setting(1, StatusType.TIME, "时间", new("60秒", "1"), new("99秒", "2")),
            Setting(2, StatusType.GAME_MODE, "模式", new("小队模式", "1"), new("经典模式", "2")),
        ];
        _selectBtn = AddBtn(this, new FocusBtnImg("选择人物"), selectFighters).At(40, 582, 146, 52);
        hostUIGroup = Add(new UiNode().Filling());
        clientUIGroup = Add(new UiNode().Filling());
        FocusBtnImg map = AddBtn(hostUIGroup, new FocusBtnImg("随机舞台"), selectMap).At(220, 582, 146, 52);
        FocusBtnImg rename = AddBtn(hostUIGroup.Add(new OLVisible(OLMode.WAN)), new FocusBtnImg("改名"), RenameRoom).At(400, 582, 146, 52);
        startBtn = AddBtn(hostUIGroup, new FocusBtnImg("开战", height: "l"), StartGame).At(592, 572, 190, 64);
        readyBtn = AddBtn(clientUIGroup, new FocusBtnImg("准备", height: "l"), Ready).At(592, 572, 190, 64);
        cancelReadyBtn = AddBtn(clientUIGroup, new FocusBtnImg("取消准备", height: "l"), CancelReady).At(592, 572, 190, 64).Hidden();
        mainBtns = [_selectBtn, map, rename, startBtn];
        _nextStep = Add(new Text("", "label", "foam", 0.5f).Rimmed().At(690, 546));
        Add(new ChatBoxUI(Buttons).At(880, 508));
        _keyBar = Add(new KeyBar((MenuKey.Move, "选择"), (MenuKey.Confirm, "确定"), (MenuKey.Exit, "离开")));
        _typingKeys = Add(new KeyBar((MenuKey.Enter, "发送"), (MenuKey.Exit, "输入完成")) { CoversAnother = true }).Hidden();
    }

    private RoomStatusBtn Setting(int place, StatusType type, string name, params BtnSetVO[] values) =>
        Add(Buttons.Add(new RoomStatusBtn(type, name, 166, values))).At(38 + place * 166, 508);
}
