using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Kit.Focus;
using Yearlight.Data.Bindings;
using Yearlight.Engine.Events;
using Yearlight.Engine.Models;
using Yearlight.Engine.Sound;
using Yearlight.Input.Bindings;
using Yearlight.Platform.Input;

namespace Yearlight.Ui.Bindings;

/// <summary>Changes the controls of one player: one action by one, all in turn, or back to the usual ones.</summary>
/// <typeparam name="T">The player's record, which is edited in place. What is changed holds at once.</typeparam>
public abstract class BindingDialog<T> : DialogBase where T : class
{
    private const float Width = 1060, ListY = 88, Border = 50, Foot = 36, NextKey = 0.01f;

    private readonly BindingList focusBtnGroup;
    private readonly string _name;
    private readonly KeySetItemType _type;
    private List<KeySetItemUI>? _setAllKeys;
    private InputActionMap? _inputActionMap;
    private T? _inputset;
    private int _playerIndex = 1;
    private bool _waitsForRelease;

    protected BindingDialog(string name, KeySetItemType type) : base(Width, 0)
    {
        (_name, _type) = (name, type);
        focusBtnGroup = Add(new BindingList().At(Border, ListY, Width - 2 * Border, 0));
        focusBtnGroup.onBtnSelect += onBtnSelect;
        focusBtnGroup.onBtnValueChange += onItemValueChange;
    }

    public override (MenuKey Key, string What)[] KeyHints => [(MenuKey.Move, "选择"), (MenuKey.Confirm, "改键"), (MenuKey.Cancel, "关闭")];

    /// <summary>The record to edit; setting it shows its controls.</summary>
    public T? inputset
    {
        get => _inputset;
        set
        {
            _inputset = value;
            updateList();
        }
    }

    protected abstract IReadOnlyList<BindingField<T>> Fields { get; }

    protected abstract T RecordOf(InputSetParam player);

    protected abstract InputActionMap? MapOf(int player);

    protected abstract void Override(InputActionMap? map, T record);

    /// <summary>Copies the usual controls into the record.</summary>
    protected abstract void SetDefault(T record, int player);

    protected override bool IsForBoth => true;

    public override void renderInput()
    {
        if (_setAllKeys != null || IsKeyHeld()) return;
        bool up = menuInput.Up(), down = menuInput.Down(), left = menuInput.Left(), right = menuInput.Right(), confirm = menuInput.Confirm();
        if (up || down || left || right) GlobalAudioCtrl.I?.SFX(UISound.SELECT);
        if (left || right) focusBtnGroup.Move(right ? 1 : -1, 0);
        if (up || down) focusBtnGroup.Move(0, up ? 1 : -1);
        if (confirm)
        {
            GlobalAudioCtrl.I?.SFX(UISound.CONFRIM);
            focusBtnGroup.SelectFocused();
        }
        else if (IsCancelled(menuInput))
        {
            Close();
        }
    }

    public override void BeforeClose()
    {
        base.BeforeClose();
        Apply();
        _inputActionMap = null;
    }

    /// <summary>A record that belongs to neither player keeps the last one's place.</summary>
    private void updateList()
    {
        if (_inputset is not { } record) return;
        for (int player = 1; player <= 2; player++)
            if (RecordOf(player == 1 ? GlobalModel.I.gameSettingModel.P1Input : GlobalModel.I.gameSettingModel.P2Input) == record) _playerIndex = player;
        _inputActionMap = MapOf(_playerIndex);
        Title = $"{_name} · {_playerIndex}P";
        focusBtnGroup.setData(
        [
            new(null, "设置全部", "setall", KeySetItemType.BUTTON),
            .. Fields.Select(field => new KeySetItemData(_inputActionMap, field.Caption, field.Letter, _type, field.Get(record))),
            new(null, "恢复默认", "default", KeySetItemType.BUTTON),
            new(null, "关闭", "close", KeySetItemType.BUTTON),
        ]);
        focusBtnGroup.At(Border, ListY, Width - 2 * Border, focusBtnGroup.Height);
        SetHeight(ListY + focusBtnGroup.Height + Foot);
        foreach (KeySetItemUI row in Rows) row.Cancelled += OnCancelKeySet;
        focusBtnGroup.Focus(0);
    }

    private IEnumerable<KeySetItemUI> Rows => focusBtnGroup.GetItems().OfType<KeySetItemUI>();

    private void onBtnSelect(FocusBtnData? data)
    {
        if (!isActive || _setAllKeys != null) return;
        switch (data?.value)
        {
            case "setall": setAllKeys(); break;
            case "default": setDefault(); break;
            case "close": Close(); break;
        }
    }

    /// <summary>The new control may have been another action's: that one gets the old control in exchange.</summary>
    private void onItemValueChange(FocusBtnData? data)
    {
        if (data is not KeySetItemData { keyPath: { } path } row || _inputset is not { } record) return;
        BindingField<T> field = Fields.First(known => known.Letter == row.value);
        string before = FirstOf(field.Get(record)), now = FirstOf(path);
        foreach (KeySetItemUI other in Rows)
            if (other.Data is KeySetItemData { keyPath: { } taken } known && known != row && taken.Split(';').Contains(now)) Exchange(other, known, now, before);
        field.Set(record, path);
        _waitsForRelease = true;
        setNextKey();
    }

    private void Exchange(KeySetItemUI row, KeySetItemData data, string from, string to)
    {
        data.keyPath = string.Join(';', data.keyPath!.Split(';').Select(path => path == from ? to : path));
        Fields.First(known => known.Letter == data.value).Set(_inputset!, data.keyPath);
        InputNsUtil.OverrideInputPath(data.inputActionMap?.Find(data.value), data.keyPath);
        row.ShowKey();
    }

    private void setAllKeys()
    {
        _setAllKeys = [.. Rows];
        setNextKey();
    }

    /// <summary>Goes on with the next action while all are being set. The key that closes a message in between is meant for that.</summary>
    private void setNextKey() => Delay(NextKey, () =>
    {
        if (_setAllKeys is not { } left) return;
        if (!isActive)
        {
            setNextKey();
            return;
        }
        if (left.Count == 0)
        {
            _setAllKeys = null;
            return;
        }
        KeySetItemUI row = left[0];
        left.RemoveAt(0);
        focusBtnGroup.Focus(row);
        row.ChangeKey();
    });

    private void OnCancelKeySet()
    {
        _setAllKeys = null;
        _waitsForRelease = true;
    }

    private void setDefault()
    {
        if (_inputset == null) return;
        SetDefault(_inputset, _playerIndex);
        Apply();
        _waitsForRelease = true;
        updateList();
    }

    private void Apply()
    {
        UIEvent.dispatch(UIEventType.SETTING_UPDATE);       // the strips at the lower edge name the new controls
        if (_inputset != null) Override(_inputActionMap, _inputset);
    }

    /// <summary>The press that has just been bound steers nothing until it is let go.</summary>
    private bool IsKeyHeld()
    {
        if (!_waitsForRelease || GameHost.I.Find<IDevices>() is not { } devices) return false;
        return _waitsForRelease = devices.Keyboard.Controls.Concat(devices.Pads.SelectMany(static pad => pad.Controls)).Any(static control => control.IsDown);
    }

    private static string FirstOf(string paths) => paths.Split(';')[0];
}
