using System.Collections.Concurrent;

namespace Yearlight.Engine.Assets;

/// <summary>The bundles that are open: one for each file, whoever asks for it, so that its assets are shared.</summary>
public static class Bundles
{
    private static readonly ConcurrentDictionary<string, Lazy<Bundle?>> Open = [];

    /// <summary>The bundle of this name, opened when first asked for; nothing, with one line in the log, when it is missing or broken.</summary>
    public static Bundle? Find(string name) => At(ResUtils.getABUrl(name));

    public static bool Exists(string name) => File.Exists(ResUtils.getABUrl(name));

    public static Bundle? At(string path) => Open.GetOrAdd(path, static path => new Lazy<Bundle?>(() => TryOpen(path))).Value;

    /// <summary>Forgets all bundles and what was read from them.</summary>
    public static void Clear()
    {
        foreach (Lazy<Bundle?> bundle in Open.Values) bundle.Value?.Unload();
        Open.Clear();
    }

    private static Bundle? TryOpen(string path)
    {
        try
        {
            return Bundle.Open(path);
        }
        catch (BrokenBundleException broken)
        {
            Log.Error(broken.Message);
            return null;
        }
    }
}
