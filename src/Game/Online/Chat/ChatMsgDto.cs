using Yearlight.Online.Protocol.Records;

namespace Yearlight.Online.Chat;

/// <summary>A line of the room's chat.</summary>
public sealed class ChatMsgDto
{
    /// <summary>What others send may be longer.</summary>
    public const int Longest = 200;

    private const string System = "系统消息";

    public ChatMsgType type { get; init; } = ChatMsgType.PLAYER;

    /// <summary>The speaker's name.</summary>
    public string sender { get; init => field = InOneLine(value); } = "";

    public string msg { get; init => field = InOneLine(value); } = "";

    /// <summary>Written on this machine.</summary>
    public bool isSelfSend { get; init; }

    /// <summary>Says what happened in the room.</summary>
    public static ChatMsgDto createSystemMsg(string msg) => new() { type = ChatMsgType.SYSTEM, sender = System, msg = msg };

    /// <summary>Nobody may write lines that look like another's, or push all others out of sight.</summary>
    private static string InOneLine(string text)
    {
        if (text.Length > Longest) text = text[..(char.IsHighSurrogate(text[Longest - 1]) ? Longest - 1 : Longest)] + "…";
        return ShownName.InOneLine(text);
    }
}
