namespace Yearlight.App.Kit.Dialogs;

/// <summary>A question to be answered with yes or no.</summary>
public sealed class ConfirmParamVO
{
    public ConfirmParamVO() { }

    public ConfirmParamVO(string message, Action? onConfirm, Action? onCancel = null) =>
        (this.message, this.onConfirm, this.onCancel) = (message, onConfirm, onCancel);

    public string message { get; set; } = "";
    public string yesBtnLabel { get; set; } = "是";
    public string noBtnLabel { get; set; } = "否";
    public Action? onConfirm { get; set; }
    public Action? onCancel { get; set; }

    /// <summary>Yes costs a ticket or a video: the dialog says so.</summary>
    public bool needTicket { get; set; }

    /// <summary>What the watched video is counted as.</summary>
    public string? adsEventId { get; set; }

    public bool defaultSelectYes { get; set; } = true;
}
