namespace Yearlight.Ui.Online;

/// <summary>One value of a room's setting.</summary>
/// <param name="value">Its number as it travels.</param>
public sealed record BtnSetVO(string label, string value);
