namespace Yearlight.Ui.Settings;

/// <summary>How a setting is edited.</summary>
public enum SettingItemType
{
    /// <summary>A slider with a switch that mutes.</summary>
    Volume = 0,

    /// <summary>A row of choices.</summary>
    Buttons = 1,

    /// <summary>Sizes of the picture, of which one is applied on request.</summary>
    Resolution = 2,

    Switch = 3,
}
