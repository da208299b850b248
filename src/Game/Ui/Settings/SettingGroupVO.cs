namespace Yearlight.Ui.Settings;

/// <summary>A tab of the settings.</summary>
public sealed record SettingGroupVO(string name, IReadOnlyList<SettingDataVO> options);
