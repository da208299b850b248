namespace Yearlight.App.Kit;

/// <summary>Has pictures ready before they are seen for the first time.</summary>
public static class LoadAhead
{
    public static void Pictures(IEnumerable<Picture?> pictures)
    {
        if (GameHost.I.Find<IPictureStore>() is not { } store) return;
        foreach (Picture picture in pictures.OfType<Picture>()) _ = store.Load(picture);
    }

    /// <summary>All that a part of the interface shows, now or later.</summary>
    public static void AllOf(UiNode root) => Pictures(root.FindAll<Image>(inactiveToo: true).SelectMany(static image => image.Pictures));
}
