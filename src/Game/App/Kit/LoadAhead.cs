namespace Yearlight.App.Kit;

/// <summary>Has pictures ready before they are seen for the first time.</summary>
public static class LoadAhead
{
    public static void Pictures(IEnumerable<Picture?> pictures)
    {
        if (GameHost.I.Find<IPictureStore>() is not { } store) return;
        foreach (Picture picture in pictures.OfType<Picture>()) _ = store.Load(picture);
    }

    /// <summary>Completes when all that is seen of a part of the interface can be drawn.</summary>
    public static Task Seen(UiNode root) => GameHost.I.Find<IPictureStore>() is { } store
        ? Task.WhenAll(root.FindAll<Image>().SelectMany(static image => image.Pictures).Select(store.Load)) : Task.CompletedTask;

    /// <summary>All that a part of the interface shows, now or later.</summary>
    public static void AllOf(UiNode root) => Pictures(root.FindAll<Image>(inactiveToo: true).SelectMany(static image => image.Pictures));
}
