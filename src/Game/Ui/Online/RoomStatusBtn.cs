using Yearlight.Online.Rooms;

namespace Yearlight.Ui.Online;

/// <summary>One of the room's settings. The host's player steps through its values; the room's answer shows the new one.</summary>
public sealed class RoomStatusBtn : RowBtn
{
    private readonly List<BtnSetVO> statusSet;
    private string _select;
    private bool _enable = true;

    /// <param name="statusSet">The values in their order; the first one holds until the room says otherwise.</param>
    public RoomStatusBtn(StatusType statusType, string name, float width, params BtnSetVO[] statusSet) : base(name, width)
    {
        this.statusType = statusType;
        this.statusSet = [.. statusSet];
        _select = statusSet[0].value;
        updateUI();
    }

    public StatusType statusType { get; }

    public string select
    {
        get => _select;
        set
        {
            if (!statusSet.Exists(set => set.value == value))
            {
                Log.Warning("RoomStatusBtn 赋值超出范围: " + value);
                return;
            }
            _select = value;
            updateUI();
        }
    }

    public bool isEnable
    {
        get => _enable;
        set => IsGreyed = !(_enable = value);
    }

    public int getCurIndex() => statusSet.FindIndex(set => set.value == _select);

    public void updateUI() => Value = getCurIndex() is >= 0 and var index ? statusSet[index].label : "N/A";

    public override void CallSelect()
    {
        if (!isEnable) return;
        base.CallSelect();
        OnClick();
    }

    /// <summary>Asks the room for the next value.</summary>
    public void OnClick()
    {
        if (OLStageUI.I?.roomStageUI.OLRoomHostCtrl is { } host) host.changeRoomStatus(statusType, statusSet[(getCurIndex() + 1) % statusSet.Count].value);
        else Log.Warning("仅Host可以改变房间状态");
    }
}
