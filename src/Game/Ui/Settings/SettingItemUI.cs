using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Kit.Focus;
using Yearlight.Engine.Models;
using Yearlight.Engine.Settings;
using Yearlight.Engine.Sound;
using Yearlight.Input.Menus;
using Yearlight.Ui.Bindings;

namespace Yearlight.Ui.Settings;

/// <summary>A row of the settings: its name, and what edits its value.</summary>
public sealed class SettingItemUI : FocusBtnBase
{
    public const float Width = 860, Height = 52;

    private readonly Image focusBg;
    private readonly Text label;
    private BaseSetUI? _editor;

    public SettingItemUI()
    {
        Size = new(Width, Height);
        focusBg = Add(new Image("row-idle").Filling());
        label = Add(new Text("", "button", "bone").At(44, 26));
    }

    public SettingDataVO? SettingData => Data as SettingDataVO;

    public override void SetData(FocusBtnData? data)
    {
        base.SetData(data);
        _editor?.Destroy();
        if (SettingData is not { } row) return;
        label.Content = row.label;
        _editor = Add(MakeEditor(row).At(330, 0, 520, Height));
        UpdateByValue();
        _editor.onValueChange += onSetValueChange;
    }

    public void UpdateByValue() => _editor?.setValue(SettingData?.setValue);

    /// <summary>Keys for the focused row.</summary>
    public void renderInput(MenuInput keys)
    {
        bool left = keys.Left(), right = keys.Right(), confirm = keys.Confirm();
        if (left) _editor?.Previous();
        if (right) _editor?.Next();
        // After the change: a volume is heard as it is now.
        if (left || right) GlobalAudioCtrl.I?.SFX(UISound.SELECT);
        if (!confirm) return;
        GlobalAudioCtrl.I?.SFX(UISound.CONFRIM);
        _editor?.Confirm();
    }

    protected override void UpdateByFocus(bool v)
    {
        focusBg.Show(v ? "row-focus" : "row-idle");
        label.Colour = Theme.Current.Colour(v ? "flame" : "bone");
    }

    protected override void OnEntered()
    {
        base.OnEntered();
        if (!HasFocus) CallFocus();
    }

    private static BaseSetUI MakeEditor(SettingDataVO row)
    {
        switch (row.type)
        {
            case SettingItemType.Volume: return new VolumeSetUI();
            case SettingItemType.Resolution: return new ResolutionSetUI();
            case SettingItemType.Switch: return new SwitchSetUI();
            default:
                OptionSetUI options = new(row.btnGroupData);
                options.onSelect += onBtnSelect;
                return options;
        }
    }

    private void onSetValueChange(object value)
    {
        if (SettingData is not { } row) return;
        CallFocus();
        row.setValue = value;
        CallValueChange();
    }

    /// <summary>Some choices open something of their own.</summary>
    private static void onBtnSelect(FocusBtnData? choice)
    {
        Log.Info("onBtnSelect " + choice?.value);
        GameSettingModel settings = GlobalModel.I.gameSettingModel;
        switch (choice?.value)
        {
            case "keysetP1": Show<KeySetDialog>("keyset")?.inputset = settings.P1Input.keySet; break;
            case "keysetP2": Show<KeySetDialog>("keyset")?.inputset = settings.P2Input.keySet; break;
            case "joysetP1": Show<JoySetDialog>("joyset")?.inputset = settings.P1Input.joySet; break;
            case "joysetP2": Show<JoySetDialog>("joyset")?.inputset = settings.P2Input.joySet; break;
            case "screenInput": GlobalUI.I?.screenTouchInputSetter.Show(); break;
        }
    }

    private static T? Show<T>(string id) where T : DialogBase => DialogManager.I?.ShowDialog(id) as T;
}
