namespace Yearlight.Online.Chat;

/// <summary>A line of the room's chat.</summary>
public sealed class ChatMsgDto
{
    private const string System = "系统消息";

    public ChatMsgType type { get; init; } = ChatMsgType.PLAYER;

    /// <summary>The speaker's name.</summary>
    public string sender { get; init; } = "";

    public string msg { get; init; } = "";

    /// <summary>Written on this machine.</summary>
    public bool isSelfSend { get; init; }

    /// <summary>Says what happened in the room.</summary>
    public static ChatMsgDto createSystemMsg(string msg) => new() { type = ChatMsgType.SYSTEM, sender = System, msg = msg };
}
