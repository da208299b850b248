using Yearlight.Engine.Models;
using Yearlight.Engine.Settings;
using Yearlight.Engine.Sound;

namespace Yearlight.Ui.Settings;

/// <summary>Steps through the sizes of the picture. The one shown is applied on request only.</summary>
public sealed class ResolutionSetUI : BaseSetUI
{
    private readonly List<string> _resolutionOptions = ResolutionUtil.GetResolutions().ConvertAll(static size => size.name);
    private readonly Text valueText;
    private int _curIndex;

    public ResolutionSetUI()
    {
        Add(new Image("arrow-left").At(0, 8, 26, 36).OnClick(focusPrev));
        valueText = Add(new Text("", "label", "white", 0.5f).At(108, 26));
        Add(new Image("arrow-right").At(190, 8, 26, 36).OnClick(focusNext));
        Add(new Button("应用", "s", align: 0.5f).At(250, 6, 120, 40).OnClick(applySet));
    }

    private string? _curValue => _curIndex < _resolutionOptions.Count ? _resolutionOptions[_curIndex] : null;

    public override void setValue(object? value)
    {
        string size = value as string ?? "";
        if (!_resolutionOptions.Contains(size) && ResolutionVO.Parse(size) != null) _resolutionOptions.Add(size);     // chosen on another screen
        _curIndex = Math.Max(0, _resolutionOptions.IndexOf(size));
        updateUI();
    }

    public override void Previous() => focusPrev();

    public override void Next() => focusNext();

    public override void Confirm() => applySet();

    public void focusPrev() => Step(-1);

    public void focusNext() => Step(1);

    public void applySet()
    {
        GlobalAudioCtrl.I?.SFX(UISound.CONFRIM);
        if (_curValue != null) changeValue(_curValue);
    }

    private void Step(int by)
    {
        if (_resolutionOptions.Count == 0) return;
        _curIndex = (_curIndex + by + _resolutionOptions.Count) % _resolutionOptions.Count;
        updateUI();
    }

    private void updateUI() => valueText.Content = _curValue ?? "";
}
