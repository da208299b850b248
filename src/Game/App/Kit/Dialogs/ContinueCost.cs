namespace Yearlight.App.Kit.Dialogs;

/// <summary>Says in a dialog that the yes costs a ticket, or a video.</summary>
public sealed class ContinueCost : UiNode
{
    public ContinueCost()
    {
        Size = new(300, 28);
        Add(new Text("需要 1 张", "note", "mist", 1).At(116, 14));
        Add(new Image("icon-ticket").At(122, 0, 28, 28));
        Add(new Text("或看一段视频", "note", "mist").At(164, 14));
        Add(new Image("icon-video").At(266, 0, 28, 28));
    }

    /// <summary>What a watched video is counted as.</summary>
    public string? AnalyticsAdsEvent { get; set; }
}
