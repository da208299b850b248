using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Kit.Focus;
using Yearlight.Engine.Models;
using Yearlight.Engine.Sound;
using Yearlight.Online.Hall;
using Yearlight.Player;

namespace Yearlight.Ui.Online;

/// <summary>Asks for a room's name and password. Names are for experienced players: others take the one that is offered.</summary>
public sealed class OLRoomNameDialog : ChoiceDialog
{
    public const string Id = "roomName";

    private const int LevelForNames = 30, LongestName = 20;

    private readonly TextField inputName, inputPass;
    private readonly Toggle passToggle;
    private readonly UiNode passGroup;
    private readonly Text _nameNote;

    public OLRoomNameDialog() : base(640, 400, "", 180, new FocusBtnData("取消", "N"), new FocusBtnData("确定", "Y"))
    {
        Add(new Text("房间名", "label", "lamp").At(76, 122));
        inputName = Add(new TextField { MaxLength = LongestName }.At(166, 96, 396, 52));
        _nameNote = Add(new Text($"{LevelForNames} 级后可以自己取名", "fine", "mist").At(188, 160));
        Add(new Text("设置密码", "label", "lamp").At(72, 198));
        passToggle = Add(new Toggle());
        passToggle.At(170, 182, passToggle.Size.X, passToggle.Size.Y);
        passGroup = Add(new UiNode().At(0, 226, 640, 52));
        passGroup.Add(new Text("密码", "label", "lamp").At(68, 26));
        inputPass = passGroup.Add(new TextField { MaxLength = LongestName }.At(158, 0, 396, 52));
        passToggle.Changed += _ => updatePassUI();
        inputName.Submitted += () => inputName.HasFocus = false;
        inputPass.Submitted += () => inputPass.HasFocus = false;
    }

    /// <summary>What the caller wants edited, and who hears of it.</summary>
    public OLRoomNameParamVO param { get; set; } = new();

    public override (MenuKey Key, string What)[] KeyHints => UiHost.I.Typing != null
        ? [(MenuKey.Enter, "输入完成")]
        : [(MenuKey.LeftRight, "选择"), (MenuKey.UpDown, "输入"), (MenuKey.Setting, "密码"), (MenuKey.Confirm, "确定"), (MenuKey.Exit, "取消")];

    public static void Ask(OLRoomNameParamVO param)
    {
        if (DialogManager.I?.GetDialog(Id) is not OLRoomNameDialog dialog) return;
        dialog.param = param;
        DialogManager.I.ShowDialog(dialog);
    }

    public override void BeforeShow()
    {
        base.BeforeShow();
        Title = param.title;
        inputName.Content = param.roomName;
        inputName.IsReadOnly = PlayerCtrl.I.playerModel.level < LevelForNames;
        _nameNote.ActiveSelf = inputName.IsReadOnly;
        passToggle.IsOn = param.needPass;
        inputPass.Content = param.roomPass;
        focusBtnScroller.Focus(1);
        updatePassUI();
    }

    public override void BeforeClose()
    {
        base.BeforeClose();
        inputName.HasFocus = inputPass.HasFocus = false;
    }

    public void updatePassUI() => passGroup.ActiveSelf = passToggle.IsOn;

    /// <summary>While something is typed, Escape ends the typing and Enter belongs to the field.</summary>
    public override void renderInput()
    {
        if (inputName.HasFocus || inputPass.HasFocus)
        {
            if (IsCancelled(menuInput)) inputName.HasFocus = inputPass.HasFocus = false;
            return;
        }
        if (menuInput.Up()) inputName.BeginTyping();
        if (menuInput.Down() && passGroup.ActiveSelf) inputPass.BeginTyping();
        if (menuInput.Setting()) passToggle.IsOn = !passToggle.IsOn;
        base.renderInput();
        if (isActive && IsCancelled(menuInput)) Answer("N");
    }

    protected override void Answer(string value)
    {
        if (!isActive) return;
        if (value != "Y")
        {
            param.cancelHandler?.Invoke();
            Close();
            return;
        }
        GlobalAudioCtrl.I?.SFX(UISound.CONFRIM);
        if (inputName.Content.Length == 0) DialogManager.I?.Alert("请输入房间名称");
        else if (passToggle.IsOn && inputPass.Content.Length == 0) DialogManager.I?.Alert("请输入房间密码");
        else Confirm();
    }

    private void Confirm()
    {
        param.handler?.Invoke(new OLRoomNameParamVO { roomName = inputName.Content, needPass = passToggle.IsOn, roomPass = inputPass.Content });
        Close();
    }
}
