namespace Yearlight.Online.Chat;

/// <summary>Who speaks.</summary>
public enum ChatMsgType
{
    SYSTEM = 0,
    PLAYER = 1,
}
