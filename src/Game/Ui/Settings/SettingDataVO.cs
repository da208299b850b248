using Yearlight.App.Kit.Focus;
using Yearlight.Player.Saves;

namespace Yearlight.Ui.Settings;

/// <summary>A row of the settings: its value is the key of the setting that it edits.</summary>
public sealed class SettingDataVO(string label, string value, SettingItemType type) : FocusBtnData(label, value)
{
    public SettingItemType type { get; } = type;

    /// <summary>The choices; the value of each is what is stored, or an action.</summary>
    public IReadOnlyList<FocusBtnData> btnGroupData { get; init; } = [];

    /// <summary>What the row shows now.</summary>
    public object? setValue { get; set; }

    /// <summary>Editions that have the row; empty for all.</summary>
    public IReadOnlyList<PublishConst.TargetPlatform> targetPlatforms { get; init; } = [];

    /// <summary>Asks before a change is stored.</summary>
    public bool needConfirm { get; init; }

    public string confirmMsg { get; init; } = "";

    /// <summary>Shows the new value at once, and takes it back unless the player confirms it in time.</summary>
    public bool autoRecover { get; init; }

    /// <summary>Seconds.</summary>
    public int recoverTime { get; init; } = 10;
}
