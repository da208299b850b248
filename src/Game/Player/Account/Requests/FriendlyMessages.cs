namespace Yearlight.Player.Account.Requests;

/// <summary>What the player is told when a request fails.</summary>
public static class FriendlyMessages
{
    /// <summary>Letters of a service's own message that have room in every dialog. A longer one is the report of a crash there.</summary>
    private const int Longest = 45;

    private const string TimedOut = "请求超时，请稍后重试", TooMany = "请求太频繁，请稍后重试";

    private static readonly (string[] Words, string Message)[] ByText =
    [
        (["timeout"], TimedOut),
        (["cannot connect", "connection refused", "no route to host", "network is unreachable", "host is unreachable"], "网络连接失败，请检查网络设置"),
        (["unknown host", "name resolution", "no such host", "dns"], "无法连接到服务器，请检查网络"),
        (["connection closed", "connection reset", "broken pipe"], "网络连接已断开，请重试"),
        (["too many"], TooMany),
    ];

    private static readonly Dictionary<int, string> ByCode = new()
    {
        [0] = "网络不可用，请检查网络连接",
        [403] = "没有访问权限",
        [404] = "请求的资源不存在",
        [408] = TimedOut,
        [429] = TooMany,
    };

    /// <summary>The text says more than the code, so it is asked first.</summary>
    public static string GetFriendlyMessage(int code, string? message)
    {
        message ??= "";
        foreach ((string[] words, string friendly) in ByText)
            if (words.Any(word => message.Contains(word, StringComparison.OrdinalIgnoreCase))) return friendly;
        if (ByCode.TryGetValue(code, out string? known)) return known;
        if (message.Length > Longest) return string.Concat(message.EnumerateRunes().Take(Longest)) + "…";
        if (message.Length > 0) return message;
        return code <= 0 ? $"未知异常 ({code})" : $"请求失败 (错误码: {code})";
    }
}
