using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Kit.Focus;
using Yearlight.Engine.Models;
using Yearlight.Engine.Settings;
using Yearlight.Engine.Sound;
using Yearlight.Input.Menus;
using Yearlight.Platform.Loop;
using Yearlight.Player.Saves;

namespace Yearlight.Ui.Settings;

/// <summary>The player's settings in tabs. Changes hold at once; some are shown first and kept only when the player says so in time.</summary>
public sealed class SettingDialog : DialogBase
{
    private const float Width = 980, Height = 580;
    private const int ShortestRecoverTime = 5;

    private readonly List<SettingGroupVO> _settingList = SettingBtnParam.settingList;
    private readonly FocusBtnGroup tabBtnGroup;
    private readonly SettingList contentGroup;
    private SettingDataVO? _currentSettingData;
    private (string Key, object? Value)? _restoreSet;
    private Routine? _recovering;

    public SettingDialog() : base(Width, Height, "设置")
    {
        tabBtnGroup = Add(new FocusBtnGroup(static () => new FocusOption(isTab: true)) { direction = FocusBtnScroller.Direction.Horizontal, gap = -4 }.At(230, 82, 540, 44));
        contentGroup = Add(new SettingList().At(64, 142, SettingItemUI.Width, 414));
        contentGroup.onBtnValueChange += onSettingValueChange;
        contentGroup.onBtnSelect += data => { if (data?.value == SettingList.Close) Close(); };
        tabBtnGroup.setData(_settingList.Select(static group => new FocusBtnData(group.name, "")));
        tabBtnGroup.onFocus += onTabFocus;
    }

    public override (MenuKey Key, string What)[] KeyHints =>
        [(MenuKey.UpDown, "选择"), (MenuKey.LeftRight, "调整"), (MenuKey.Confirm, "确定"), (MenuKey.Pages, "换页"), (MenuKey.Cancel, "关闭")];

    private static IWindow? Window => GameHost.I.Find<IWindow>();

    public override void BeforeShow()
    {
        base.BeforeShow();
        if (Window is { } window) window.Closing += GameSaver.SaveSetting;      // who closes the window here keeps his changes too
        foreach (SettingDataVO row in _settingList.SelectMany(static group => group.options)) row.setValue = GameSettingCtrl.GetValue(row.value);
        tabBtnGroup.Focus(0);
        onTabFocus(tabBtnGroup.GetCurrentFocuseBtn()?.GetData());
    }

    protected override bool IsForBoth => true;

    public override void renderInput()
    {
        bool up = menuInput.Up(), down = menuInput.Down(), previous = menuInput.PrevPage(), next = menuInput.NextPage();
        if (up || down || previous || next) GlobalAudioCtrl.I?.SFX(UISound.SELECT);
        if (up) contentGroup.FocusPrev();
        if (down) contentGroup.FocusNext();
        if (previous) tabBtnGroup.FocusPrev();
        if (next) tabBtnGroup.FocusNext();
        if (IsCancelled(menuInput) | menuInput.Setting()) Close();
        else if (contentGroup.GetCurrentFocuseBtn() is SettingItemUI row) row.renderInput(menuInput);
        else RenderCommands(menuInput);
    }

    private void RenderCommands(MenuInput keys)
    {
        bool left = keys.Left(), right = keys.Right(), confirm = keys.Confirm();
        if (left || right) GlobalAudioCtrl.I?.SFX(UISound.SELECT);
        if (left || right) contentGroup.Focus(left ? SettingList.Save : SettingList.Close);
        if (!confirm) return;
        GlobalAudioCtrl.I?.SFX(UISound.CONFRIM);
        contentGroup.SelectFocused();
    }

    public override void AfterClose()
    {
        if (Window is { } window) window.Closing -= GameSaver.SaveSetting;
        GameSaver.SaveSetting();
    }

    private void onTabFocus(FocusBtnData? tab)
    {
        Log.Info("onTabFocus " + tab?.label);
        if (_settingList.Find(group => group.name == tab?.label) is not { } shown) return;
        contentGroup.ShowRows(shown.options);
        if (shown.options.Count > 0) contentGroup.Focus(0);
    }

    private void onSettingValueChange(FocusBtnData? data)
    {
        if (data is not SettingDataVO row) return;
        _currentSettingData = row;
        object? current = GameSettingCtrl.GetValue(row.value);
        if (Equals(row.setValue, current)) return;
        if (!row.needConfirm)
        {
            GameSettingCtrl.SetValue(row.value, row.setValue);
            return;
        }
        if (row.autoRecover) Preview(row, current);
        DialogManager.I?.Confirm(QuestionOf(row), () => Keep(row), recoverSet, defaultSelectYes: false);
    }

    private static string QuestionOf(SettingDataVO row) =>
        row.confirmMsg.Length > 0 ? row.confirmMsg : row.autoRecover ? $"确认修改吗？{row.recoverTime}秒后恢复？" : "确认修改吗？";

    private void Preview(SettingDataVO row, object? before)
    {
        _restoreSet = (row.value, before);
        GameSettingCtrl.TrySetValue(row.value, row.setValue);
        _recovering?.Stop();
        _recovering = Delay(Math.Max(ShortestRecoverTime, row.recoverTime), recoverSet);
    }

    private void Keep(SettingDataVO row)
    {
        _recovering?.Stop();
        _restoreSet = null;
        GameSettingCtrl.SetValue(row.value, row.setValue);
    }

    /// <summary>The player said no, or nothing: what held before holds again, and the row shows it.</summary>
    private void recoverSet()
    {
        _recovering?.Stop();
        DialogManager.I?.CloseConfirm();
        if (_restoreSet is { } before) GameSettingCtrl.TrySetValue(before.Key, before.Value);
        _restoreSet = null;
        if (_currentSettingData is not { } row) return;
        row.setValue = GameSettingCtrl.GetValue(row.value);
        foreach (FocusBtnBase item in contentGroup.GetItems())
            if (item is SettingItemUI shown && shown.SettingData == row) shown.UpdateByValue();
    }
}
