using Yearlight.App.Kit.Dialogs;
using Yearlight.Data.Bindings;
using Yearlight.Engine.Models;
using Yearlight.Input.Menus;
using Yearlight.Input.Touch;
using Yearlight.Player.Saves;

namespace Yearlight.App.Kit.TouchEditor;

/// <summary>
/// Lets the player move, resize and fade the controls of the touch screen. Everything happens to the controls themselves;
/// only "ok" saves it, and "back" lays them out as before.
/// </summary>
public sealed class ScreenTouchInputSetter : UiNode
{
    private const float SizeScale = 0.005f, OffsetScale = 0.005f, LeastAlpha = 0.1f;

    private readonly ScreenTouchInput _touchInput;
    private readonly ScreenTouchInputSetTop _inputSetTop;
    private readonly ScreenTouchInputItemSetTop _itemSetTop;
    private readonly List<ScreenTouchInputSetItem> _items = [];
    private ScreenTouchInputSetItem? _curItem;
    private MenuInput? _menuInput;
    private bool _orgTouchEnable;

    public ScreenTouchInputSetter(ScreenTouchInput touchInput)
    {
        _touchInput = touchInput;
        Fills = true;
        ActiveSelf = false;
        _inputSetTop = Add(new ScreenTouchInputSetTop(this) { Anchor = new(0.5f, 1), Position = new(0, -50) });
        _itemSetTop = Add(new ScreenTouchInputItemSetTop(this) { Anchor = new(0.5f, 1), Position = new(0, -50) });
        var ok = Add(new Button("确定", "s", align: 0.5f) { Anchor = new(0.5f, 0), Position = new(-110, 72), Size = new(180, 40) });
        var back = Add(new Button("返回", "s", align: 0.5f) { Anchor = new(0.5f, 0), Position = new(110, 72), Size = new(180, 40) });
        ok.Clicked += onOKClick;
        back.Clicked += onBackClick;
        Add(new KeyBar((MenuKey.Confirm, "确定"), (MenuKey.Cancel, "返回")) { CoversAnother = true });
    }

    public void Show()
    {
        DialogManager.I?.HideAllDialogs();
        ActiveSelf = true;
        _menuInput = new MenuInput(GlobalModel.I.gameSettingModel.P1Input, 1);
        _orgTouchEnable = GlobalUI.I?.GetTouchInputEnable() ?? false;
        GlobalUI.I?.SetTouchInputEnable(true);
        _touchInput.IsEdited = true;
        _inputSetTop.curArrowType = _touchInput.Arrow.ArrowType;
        foreach (TouchControl control in _touchInput.GetAllInputs()) _items.Add(control.Add(new ScreenTouchInputSetItem(this, control)));
        updateTop();
    }

    /// <summary>Selects an item; a toggle on the selected one deselects it.</summary>
    public void focus(ScreenTouchInputSetItem item, bool isToggle)
    {
        if (isToggle && item == _curItem)
        {
            returnSetAll();
            return;
        }
        Select(item);
    }

    public void returnSetAll() => Select(null);

    public void AddAllSize(float delta)
    {
        foreach (TouchControl control in _touchInput.GetAllInputs())
        {
            float before = control.CustomSize, size = before + before * delta * SizeScale;
            control.CustomSize = Math.Clamp(size, control.CustomSizeRange.X, control.CustomSizeRange.Y);
            control.anchorOffet += control.anchorOffet * ((control.CustomSize - before) * OffsetScale);
        }
    }

    /// <summary>Past the faintest the controls are solid again.</summary>
    public void AddAllAlpha(float delta)
    {
        foreach (TouchControl control in _touchInput.GetAllInputs())
        {
            float alpha = control.CustomAlpha + delta;
            control.CustomAlpha = alpha is < LeastAlpha or > 1 ? 1 : alpha;
        }
    }

    public void SetArrowType(TouchArrowType type) => _touchInput.Arrow.ArrowType = type;

    /// <summary>Lays the controls out as the game has them. What the player saved stays until he confirms.</summary>
    public void ResetSet()
    {
        _touchInput.UpdateBySet(GlobalModel.I.screenInputSetModel.defaultInputSet);
        _inputSetTop.curArrowType = _touchInput.Arrow.ArrowType;
        returnSetAll();
    }

    /// <param name="part">Of the largest size that the control may have.</param>
    public void SetItemSize(float part)
    {
        if (_curItem?.inputer is { } control) control.CustomSize = Math.Max(control.CustomSizeRange.X, control.CustomSizeRange.Y * part);
    }

    public void SetItemAlpha(float alpha) => _curItem?.inputer.CustomAlpha = alpha;

    /// <summary>Who came here by keys also gets out by them.</summary>
    protected override void DisplayFrame()
    {
        if (_menuInput is not { } keys || DialogManager.I is not { IsAsking: false }) return;
        if (keys.Confirm()) onOKClick();
        else if (keys.Cancel() | keys.Exit()) onBackClick();
    }

    private void onOKClick() => DialogManager.I?.Confirm("确认这样设置吗？", () =>
    {
        ScreenInputSetParam own = GlobalModel.I.gameSettingModel.screenInput;
        _touchInput.SaveTo(own);
        own.Enable = true;
        GameSaver.SaveSetting();
        Close();
        _touchInput.ReloadSet();
    });

    private void onBackClick()
    {
        if (_curItem != null)
        {
            returnSetAll();
            return;
        }
        DialogManager.I?.Confirm("改动不会保存，确定要返回吗？", () =>
        {
            _touchInput.ReloadSet();
            Close();
        });
    }

    private void Close()
    {
        _curItem = null;
        _menuInput?.Destroy();
        _menuInput = null;
        foreach (ScreenTouchInputSetItem item in _items) item.Destroy();
        _items.Clear();
        ActiveSelf = false;
        _touchInput.IsEdited = false;
        DialogManager.I?.ResumeAllDialogs();
        GlobalUI.I?.SetTouchInputEnable(_orgTouchEnable);
    }

    private void Select(ScreenTouchInputSetItem? item)
    {
        _curItem = item;
        foreach (ScreenTouchInputSetItem other in _items) other.SetFocus(other == item);
        updateTop();
    }

    private void updateTop()
    {
        _inputSetTop.ActiveSelf = _curItem == null;
        _itemSetTop.ActiveSelf = _curItem != null;
        if (_curItem != null) _itemSetTop.Read(_curItem.inputer);
    }
}
