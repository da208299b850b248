using System.Diagnostics;

namespace Yearlight.Player.Account.Requests;

/// <summary>The plain web, outside the game service.</summary>
public static class WebUtil
{
    /// <summary>The text at an address; nothing when it did not arrive.</summary>
    public static Task<string?> HttpGet(string url) => Text(new HttpRequestMessage(HttpMethod.Get, url));

    /// <summary>The answer to a form; nothing when it did not arrive.</summary>
    public static Task<string?> HttpPost(string url, IReadOnlyDictionary<string, string> form) =>
        Text(new HttpRequestMessage(HttpMethod.Post, url) { Content = new FormUrlEncodedContent(form) });

    /// <summary>Opens a page in the system's browser. Anything but a page is refused: such an address could start programs.</summary>
    public static void GetUrl(string url)
    {
        if (!IsPage(url))
        {
            Log.Warning($"\"{url}\" is no web page and was not opened.");
            return;
        }
        try
        {
            Process.Start(new ProcessStartInfo(url) { UseShellExecute = true })?.Dispose();
        }
        catch (Exception failure)
        {
            Log.Error("Opening " + url, failure);
        }
    }

    public static bool IsPage(string url) =>
        Uri.TryCreate(url, UriKind.Absolute, out Uri? address) && (address.Scheme == Uri.UriSchemeHttp || address.Scheme == Uri.UriSchemeHttps);

    private static async Task<string?> Text(HttpRequestMessage request)
    {
        HttpReply reply = await Task.Run(() => HttpTransport.Send(request));
        if (reply.Error == null) return reply.Text;
        Log.Warning($"{request.RequestUri}: {reply.Error}");
        return null;
    }
}
