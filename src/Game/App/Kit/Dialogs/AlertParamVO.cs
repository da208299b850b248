namespace Yearlight.App.Kit.Dialogs;

/// <summary>A message with one button.</summary>
public sealed class AlertParamVO
{
    public AlertParamVO() { }

    public AlertParamVO(string message, Action? closeHandle) : this("提示", message, closeHandle) { }

    public AlertParamVO(string title, string message, Action? closeHandle) =>
        (this.title, this.message, this.closeHandle) = (title, message, closeHandle);

    public string? title { get; set; } = "";
    public string? message { get; set; } = "";
    public string closeBtnLabel { get; set; } = "关闭";

    /// <summary>Whether keys close it; the button does in any case.</summary>
    public bool keyEnable { get; set; } = true;

    /// <summary>Without: no button and no key; only the game closes it.</summary>
    public bool allowClose { get; set; } = true;

    public Action? closeHandle { get; set; }
}
