using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Kit.Focus;
using Yearlight.Data.Player;
using Yearlight.Engine.Events;
using Yearlight.Engine.Models;
using Yearlight.Engine.Sound;
using Yearlight.Player;
using Yearlight.Player.Locks;
using Yearlight.Player.Profile;
using static Yearlight.Data.Fighters.FighterSelectConst;

namespace Yearlight.Ui.Account;

/// <summary>Somebody is locked: the player may try him once, buy him, or leave it.</summary>
public sealed class UnLockFighterDialog : DialogBase, IUnlockDialog
{
    private const float Width = 820, ButtonWidth = 200, ButtonStep = 250;

    private readonly PortraitSlab avatar;
    private readonly Text nameText, _condition;
    private readonly Image _tryIcon;
    private readonly ValueCell _level, _ghost, _tickets;
    private readonly FocusBtnScroller focusBtnScroller;
    private readonly FocusBtnImg _tryButton, _cancelButton, buyButton;
    private Action<FighterSelectResult> _callback = static _ => { };
    private LockFighterVO _lock = new();
    private FighterType _type;

    public UnLockFighterDialog() : base(Width, 470)
    {
        avatar = Add(new PortraitSlab(380, 300).At(30, 60));
        nameText = Add(new Text("", "title", "white") { MaxWidth = 230 }.Rimmed().At(74, 322));
        Add(new Text("尚未解锁", "heading", "lamp").At(430, 84));
        _condition = Add(new Text("", "body", "bone").At(430, 126));
        _level = Add(new ValueCell("exp", "我的等级").At(424, 156));
        _ghost = Add(new ValueCell("ghost", "我的战魂").At(418, 228));
        _tickets = Add(new ValueCell("ticket", "我的试玩券").At(412, 300));
        focusBtnScroller = Add(new FocusBtnScroller().At(30, 376, Width - 60, 80));
        _tryButton = Button("试用一局", "TRY");
        buyButton = Button("", "BUY");
        _cancelButton = Button("取消", "CANCEL");
        _tryIcon = _tryButton.Add(new Image("icon-ticket").At(152, 12, 28, 28));
        focusBtnScroller.GetItems();            // all three, before one is hidden
        focusBtnScroller.onBtnSelect += onBtnSelect;
    }

    public override (MenuKey Key, string What)[] KeyHints => [(MenuKey.LeftRight, "选择"), (MenuKey.Confirm, "确定"), (MenuKey.Cancel, "关闭")];

    private static PlayerModel Player => PlayerCtrl.I.playerModel;

    private bool IsForSale => _lock.unLockGhost > 0;

    public void Ask(LockFighterVO row, FighterType type, Action<FighterSelectResult> callback)
    {
        (_lock, _type, _callback) = (row, type, callback);
        DialogManager.I?.ShowDialog(this);
    }

    public override void BeforeShow()
    {
        ShowFighter();
        _condition.Content = _lock.unLockLv > 0 ? $"{_lock.unLockLv}级自动解锁" : IsForSale ? $"{_lock.unLockGhost}战魂解锁" : "";
        buyButton.SetData(new FocusBtnData($"{_lock.unLockGhost}战魂", "BUY"));
        PlaceButtons();
        ShowPlayer();
        focusBtnScroller.Focus(IsForSale ? buyButton : _cancelButton);
        UIEvent.listen(uiEventHandler);
    }

    public override void BeforeClose()
    {
        base.BeforeClose();
        UIEvent.unListen(uiEventHandler);
        avatar.Show(null);
    }

    public override void renderInput()
    {
        bool left = menuInput.Left(), right = menuInput.Right(), confirm = menuInput.Confirm();
        if (left || right) GlobalAudioCtrl.I?.SFX(UISound.SELECT);
        if (left) focusBtnScroller.FocusPrev();
        if (right) focusBtnScroller.FocusNext();
        if (confirm) focusBtnScroller.SelectFocused();
        else if (IsCancelled(menuInput)) Close();
    }

    protected override void Destroyed()
    {
        UIEvent.unListen(uiEventHandler);
        base.Destroyed();
    }

    private FocusBtnImg Button(string label, string value) => focusBtnScroller.Content.Add(new FocusBtnImg(label, value).Sized(ButtonWidth, 52));

    private void ShowFighter()
    {
        string id = _lock.fighterId;
        GlobalModel data = GlobalModel.I;
        if (_type == FighterType.FUZHU && data.fZModel.IsExistFighter(id)) Show(data.fZModel.GetFZParam(id)!.fighterName, data.fZModel.GetFZParam(id)!.avatar);
        else if (_type == FighterType.FIGHTER && data.fighterModel.IsExistFighter(id)) Show(data.fighterModel.GetFighterParam(id).fighterName, data.fighterModel.GetFighterParam(id).avatar);
        else Show("", null);
    }

    private void Show(string name, string? picture)
    {
        nameText.Content = name;
        avatar.Show(picture);
    }

    /// <summary>Who is not for sale has no button for it, and the others close up.</summary>
    private void PlaceButtons()
    {
        buyButton.ActiveSelf = IsForSale;
        FocusBtnImg[] shown = IsForSale ? [_tryButton, buyButton, _cancelButton] : [_tryButton, _cancelButton];
        float first = -(shown.Length - 1) / 2f * ButtonStep;
        for (int i = 0; i < shown.Length; i++) shown[i].Middle(first + i * ButtonStep - 8);
    }

    private void ShowPlayer()
    {
        _level.Value = $"{Player.level}";
        _ghost.Value = $"{Player.ghost}";
        _tickets.Value = $"{Player.tryTicket}";
        _tryIcon.Show(Player.tryTicket > 0 ? "icon-ticket" : "icon-video");
    }

    private void uiEventHandler(UIEventType type) => ShowPlayer();

    private void onBtnSelect(FocusBtnData? data)
    {
        if (!isActive) return;
        switch (data?.value)
        {
            case "TRY":
                GlobalAudioCtrl.I?.SFX(UISound.CONFRIM);
                LockFighterService.I.TryFighter(_lock, _type, result => Answer(result, close: result.select || result.unlock));
                break;
            case "BUY":
                GlobalAudioCtrl.I?.SFX(UISound.CONFRIM);
                LockFighterService.I.BuyFighter(_lock, _type, bought => Answer(new FighterSelectResult(select: false, unlock: bought), close: bought));
                break;
            case "CANCEL":
                Answer(new FighterSelectResult(select: false, unlock: false), close: true);
                break;
        }
    }

    private void Answer(FighterSelectResult result, bool close)
    {
        _callback(result);
        if (close) Close();
    }
}
