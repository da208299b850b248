namespace Yearlight.App.Kit.Dialogs;

/// <summary>A question to be answered with a text.</summary>
public sealed class PromptParamVO
{
    public string? title { get; set; } = "提示";
    public string? tip { get; set; } = "";

    /// <summary>Stands in the field at first; none leaves what was typed before.</summary>
    public string? defaultValue { get; set; } = "";

    /// <summary>Characters; 0 takes any number.</summary>
    public int maxLength { get; set; }

    public string yesBtnLabel { get; set; } = "是";
    public string noBtnLabel { get; set; } = "否";
    public bool defaultSelectYes { get; set; } = true;
    public bool needTicket { get; set; }
    public string? adsEventId { get; set; }
    public PromptDialog.PromptHandler? handler { get; set; }
}
