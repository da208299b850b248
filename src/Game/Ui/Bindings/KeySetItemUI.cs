using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Kit.Focus;
using Yearlight.Input.Bindings;
using Yearlight.Platform.Input;

namespace Yearlight.Ui.Bindings;

/// <summary>An action with its control. Selected, it waits for the player to press the new one.</summary>
public sealed class KeySetItemUI : PointedBtn
{
    private const double BetterMatch = 0.1;

    private static readonly string[] NoKeys =
        ["<Gamepad>", "<Keyboard>/escape", "<Keyboard>/leftWindows", "<Keyboard>/rightWindows", "<Keyboard>/leftApple", "<Keyboard>/rightApple"];

    private static readonly string[] NoButtons =
    [
        "<Keyboard>", "<Gamepad>/leftStick", "<Gamepad>/rightStick", "<Gamepad>/leftStickPress", "<Gamepad>/rightStickPress", "<Gamepad>/dpad",
        "<Gamepad>/select", "<Gamepad>/start", "<Gamepad>/systemButton", "<DualShockGamepad>/touchpadButton", "<Gamepad>/home",
    ];

    private readonly Image focusBg;
    private readonly Text label;
    private KeyCap? keyButton;
    private bool _isChangeKeyIng;
    private InputAction? inputAction;
    private Rebinding? rebindingOperation;

    public KeySetItemUI()
    {
        Size = new(464, 50);
        focusBg = Add(new Image("row-idle").Filling());
        label = Add(new Text("", "button", "bone") { MaxWidth = 270 }.At(40, 25));
    }

    /// <summary>The player gave up: nothing was changed.</summary>
    public event Action? Cancelled;

    private KeySetItemData? Row => Data as KeySetItemData;

    public override void SetData(FocusBtnData? data)
    {
        base.SetData(data);
        if (Row is not { } row) return;
        label.Content = row.label;
        inputAction = row.inputActionMap?.Find(row.value);
        if (inputAction == null) Log.Error("inputAction is null");
        ShowKey();
    }

    public override void CallSelect()
    {
        ChangeKey();
        base.CallSelect();
    }

    public void ChangeKey()
    {
        _isChangeKeyIng = true;
        DialogManager.I?.Alert(new AlertParamVO
        {
            title = "改键", message = "请按一个键进行设置：" + label.Content, closeBtnLabel = "取消", keyEnable = false, closeHandle = onChangeKeyClose,
        });
        StartRebinding();
    }

    public void ShowKey()
    {
        keyButton?.Destroy();
        keyButton = Add(new KeyCap(InputNsUtil.GetInputName(Row?.keyPath)));
        keyButton.At(Size.X - 42 - keyButton.Size.X, 11);
    }

    protected override void UpdateByFocus(bool v)
    {
        focusBg.Show(v ? "row-focus" : "row-idle");
        label.Colour = Theme.Current.Colour(v ? "flame" : "bone");
    }

    /// <summary>Escape, and a pad's menu button, are never bound: they give up, for players without a mouse.</summary>
    protected override void DisplayFrame()
    {
        if (!_isChangeKeyIng || GameHost.I.Find<IDevices>() is not { } devices) return;
        if (devices.Keyboard[Key.Escape].WentDown || devices.Pads.Any(static pad => pad.Find("start")?.WentDown == true))
            DialogManager.I?.CloseAlert(invokeCloseHandler: true);
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        rebindingOperation?.Dispose();
        (rebindingOperation, inputAction, Cancelled) = (null, null, null);
    }

    private void StartRebinding()
    {
        if (inputAction == null) return;
        inputAction.IsEnabled = false;
        rebindingOperation = new Rebinding(inputAction).Excluding("<Mouse>").WaitingForBetterMatch(BetterMatch).OnComplete(RebindComplete).OnCancel(RebindCancel);
        foreach (string path in Row?.type == KeySetItemType.GAME_PAD ? NoButtons : NoKeys) rebindingOperation.Excluding(path);
        rebindingOperation.Start();
    }

    private void RebindComplete()
    {
        rebindingOperation = null;
        if (inputAction == null || Row is not { } row) return;
        inputAction.IsEnabled = true;
        row.keyPath = InputNsUtil.GetInputPath(inputAction).TrimEnd(';');
        ShowKey();
        _isChangeKeyIng = false;
        DialogManager.I?.CloseAlert(invokeCloseHandler: false);
        CallValueChange();
    }

    private void RebindCancel()
    {
        rebindingOperation = null;
        inputAction?.IsEnabled = true;
    }

    private void onChangeKeyClose()
    {
        if (!_isChangeKeyIng) return;
        _isChangeKeyIng = false;
        Cancelled?.Invoke();
        rebindingOperation?.Cancel();
    }
}
