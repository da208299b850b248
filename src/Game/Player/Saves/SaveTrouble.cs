using Yearlight.App.Kit.Dialogs;

namespace Yearlight.Player.Saves;

/// <summary>Tells the player that his progress is not kept: each time with a word at the edge, and once why and where, until a save works again.</summary>
internal static class SaveTrouble
{
    private const string Title = "存档失败";
    private const float TipSeconds = 3;

    /// <summary>How systems say that a disk is full.</summary>
    private const int UnixDiskFull = 28, WindowsDiskFull = unchecked((int)0x80070070);

    private static bool _isTold;

    private static string Reason => SaveUtil.Fault switch
    {
        UnauthorizedAccessException => "没有写入权限",
        IOException { HResult: UnixDiskFull or WindowsDiskFull } => "磁盘空间不足",
        _ => "文件无法写入",
    };

    public static void Tell()
    {
        DialogManager.I?.SuccessTip(Title, TipSeconds);
        if (_isTold) return;
        _isTold = true;
        PlayerNews.I.Tell(static dialogs =>
        {
            if (_isTold) dialogs.Alert(Title, $"{Reason}，进度只保留到游戏关闭。\n存档位置：{SaveUtil.Folder}", null);
        });
    }

    public static void IsOver() => _isTold = false;
}
