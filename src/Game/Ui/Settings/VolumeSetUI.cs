/*
 * Keeps a volume slider, its mute switch and two texts in step, with the slider's value as the one
 * source. A move of the slider goes through volumeChangeHandler to Fill and then to changeValue,
 * while setValue fills without reporting a change. _isFilling tells both handlers that the code
 * itself is setting the controls.
 */
using System.Globalization;
using Yearlight.App.Kit.Focus;

namespace Yearlight.Ui.Settings;

/// <summary>A slider, and a switch that mutes.</summary>
public sealed class VolumeSetUI : BaseSetUI
{
    private const float Half = 0.5f;

    private readonly GameSlider volumeBar = new() { step = 0.1f };
    private readonly ToggleBtn muteBtn = new();
    private readonly Text _percent, _state;
    private bool _isFilling;

    public VolumeSetUI()
    {
        Add(volumeBar.At(0, 15, 300, 22));
        _percent = Add(new Text("", "label", "white", 0.5f).At(338, 26));
        Add(muteBtn.At(400, 10));
        _state = Add(new Text("", "tag", "mist").At(476, 26));
        volumeBar.Changed += volumeChangeHandler;
        muteBtn.onValueChange += muteChangeHandler;
    }

    public override void setValue(object? value) => Fill(() => volumeBar.Value = Convert.ToSingle(value, CultureInfo.InvariantCulture));

    public override void Previous() => volumeBar.PrevStep();

    public override void Next() => volumeBar.NextStep();

    private void volumeChangeHandler(float volume)
    {
        if (_isFilling) return;
        // Nothing to set, as the slider already has its value; only switch and texts catch up
        // before the change is reported.
        Fill(static () => { });
        changeValue(volume);
    }

    private void muteChangeHandler(string audible)
    {
        // Switching on gives 0.5, whatever the level was before.
        if (!_isFilling) volumeBar.Value = audible == "0" ? 0 : Half;
    }

    /// <summary>Switch and texts follow the slider.</summary>
    private void Fill(Action set)
    {
        _isFilling = true;
        set();
        muteBtn.setToogle(volumeBar.Value > 0);
        _percent.Content = $"{volumeBar.Value * 100:0}";
        _state.Content = volumeBar.Value > 0 ? "开" : "静音";
        _isFilling = false;
    }
}
