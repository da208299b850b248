using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Kit.Focus;
using Yearlight.Engine;
using Yearlight.Online;
using Yearlight.Online.Protocol.Records;
using Yearlight.Online.Rooms;
using Yearlight.Online.Sessions;
using Yearlight.Player;
using Yearlight.Player.Ads.Analytics;
using Yearlight.Player.Profile;
using Yearlight.Player.Saves;

namespace Yearlight.Ui.Online;

/// <summary>The energy that fights on room servers cost, and the way to more of it.</summary>
public sealed class RoomEnergyBar : PointedBtn
{
    private const int Refill = 5;
    private const float Width = 252;

    private readonly Image _icon, _fill, adIcon;
    private readonly Text energyText, timeTxt;
    private float _updateInterval = 1;

    public RoomEnergyBar()
    {
        Size = new(Width, 56);
        _icon = Add(new Image("icon-energy").At(2, 4, 36, 36));
        energyText = Add(new Text("", "button", "white").At(46, 22));
        timeTxt = Add(new Text("", "label", "mist", 1).At(Width - 44, 22));
        adIcon = Add(new Image("icon-video").At(Width - 38, 6, 32, 32));
        Add(new Image("exp").At(2, 42, Width - 8, 12));
        _fill = Add(new Image("exp-fill").At(2, 42, Width - 8, 12));
    }

    private static PlayerModel Player => PlayerCtrl.I.playerModel;

    /// <summary>The local network costs nothing.</summary>
    public void Init()
    {
        ActiveSelf = OLManager.OLMode == OLMode.WAN;
        if (!ActiveSelf) return;
        Player.updateOlEnergy();
        Refresh();
    }

    /// <summary>Offers more energy, unless the player has committed himself to a fight.</summary>
    public void onClick()
    {
        if (Player.OlEnergy >= Player.OlEnergyMax || !IsRefillAllowed()) return;
        DialogManager.I?.Confirm(new ConfirmParamVO($"补充{Refill}点体力", AddEnergy) { needTicket = true, adsEventId = AnalyticsEvent.AD_VIDEO_OL_ENERGY });
    }

    public override void CallSelect()
    {
        base.CallSelect();
        onClick();
    }

    protected override void Started() => Init();

    protected override void DisplayFrame()
    {
        if (_updateInterval > 0) _updateInterval -= GameHost.I.Clock.DisplayDelta;
        else Refresh();
    }

    protected override void UpdateByFocus(bool v) => _icon.ScaleTo(v ? 1.25f : 1, 0.1f);

    private static bool IsRefillAllowed()
    {
        StatusLock locked = OLRoomModel.I.roomStatus.lockState;
        bool isGuest = ClientKCPNetCtrl.I?.playerInfo.userType == PlayerUserType.CLIENT;
        return locked != StatusLock.START && !(isGuest && locked == StatusLock.READY);
    }

    private static void AddEnergy()
    {
        Player.OlEnergy += Refill;
        DialogManager.I?.Alert($"恢复了{Refill}点体力");
        GameSaver.SavePlayerData();
    }

    /// <summary>Without energy, the time to the next one takes its place.</summary>
    private void Refresh()
    {
        bool isEmpty = Player.OlEnergy <= 0;
        (adIcon.ActiveSelf, timeTxt.ActiveSelf) = (isEmpty, !isEmpty);
        if (!isEmpty) energyText.Content = "体力 " + Player.OlEnergy;
        energyText.ActiveSelf = true;
        CountDown(isEmpty ? energyText : timeTxt);
        _fill.Part = MathF.Min(Player.OlEnergy / (float)Player.OlEnergyMax, 1);
    }

    private static void CountDown(Text text)
    {
        text.ActiveSelf = Player.OlEnergy < Player.OlEnergyMax;
        if (!text.ActiveSelf)
        {
            Player.otherSave.lastRecoverOLEnergyTime = GameHost.I.Clock.LocalNow;
            return;
        }
        if (SecondsLeft() <= 0) Player.updateOlEnergy();
        text.Content = TimeUtil.formatSec((int)(SecondsLeft() + 1));
    }

    private static double SecondsLeft() =>
        Math.Max(0, GameConst.OL_ENERGY_RECOVER_MINUTES * 60 - (GameHost.I.Clock.LocalNow - Player.otherSave.lastRecoverOLEnergyTime).TotalSeconds);
}
