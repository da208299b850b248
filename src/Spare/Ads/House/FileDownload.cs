using Yearlight.Player.Account.Requests;

namespace Yearlight.Spare.Ads.House;

/// <summary>Brings a file from the web. What is there already is replaced only by a whole one.</summary>
internal static class FileDownload
{
    private const string Unfinished = ".download";

    /// <summary>Why the file did not come; nothing when it did.</summary>
    public static async Task<string?> Fetch(string url, string path, TimeSpan limit, CancellationToken stop)
    {
        if (!WebUtil.IsPage(url)) return "没有有效的资产URL";
        string unfinished = path + Unfinished;
        try
        {
            HttpReply reply = await HttpTransport.Fetch(url, unfinished, limit, stop);
            if (reply.Error == null) File.Move(unfinished, path, overwrite: true);
            return reply.Error;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return "文件保存失败: " + failure.Message;
        }
        finally
        {
            TryDelete(unfinished);
        }
    }

    public static void TryDelete(string path)
    {
        try
        {
            File.Delete(path);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning("删除缓存失败: " + failure.Message);
        }
    }
}
