namespace Yearlight.Platform.Ui;

/// <summary>A switch.</summary>
public class Toggle : Image
{
    private bool _isOn;

    public Toggle(bool isOn = false) : base(isOn ? "switch-on" : "switch-off")
    {
        _isOn = isOn;
        TakesPointer = true;
    }

    /// <summary>Raised by each change, whether the player or the game made it.</summary>
    public event Action<bool>? Changed;

    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (_isOn == value) return;
            _isOn = value;
            Show(value ? "switch-on" : "switch-off");
            Changed?.Invoke(value);
        }
    }

    protected internal override void OnClicked()
    {
        IsOn = !IsOn;
        base.OnClicked();
    }
}
