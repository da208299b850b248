namespace Yearlight.Platform.Assets;

/// <summary>A bundle is missing, or holds something else than what was packed into it. Nothing may be played from it.</summary>
public sealed class BrokenBundleException(string bundle, string message, Exception? cause = null) : IOException(message, cause)
{
    /// <summary>Its name.</summary>
    public string Bundle { get; } = bundle;
}
