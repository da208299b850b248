using Yearlight.App.Kit.Focus;
using Yearlight.Online;
using Yearlight.Online.Chat;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Rooms;
using Yearlight.Online.Sessions;

namespace Yearlight.Ui.Online;

/// <summary>The room's chat. What players write is shown as it is: it can neither colour nor shape anything.</summary>
public sealed class ChatBoxUI : UiNode
{
    private const float Width = 364, LinesHeight = 92, Inset = 20, StayTime = 0.5f;
    private const int LongestInput = 100;

    private readonly ScrollView scrollRect;
    private readonly TypingBtn inputField;
    private readonly Action? _stopListening;
    private float updateScrollRectTime;

    public ChatBoxUI(FocusPlane buttons)
    {
        I = this;
        Size = new(Width, 152);
        Add(new Image("well").Filling());
        scrollRect = Add(new ScrollView().At(Inset, 8, Width - Inset * 2, LinesHeight));
        inputField = Add(buttons.Add(new TypingBtn("说点什么…", "note"))).At(8, 104, 272, 42);
        inputField.Field.MaxLength = LongestInput;
        inputField.Field.Submitted += SendChat;
        FocusBtnImg send = Add(buttons.Add(new FocusBtnImg("发送", height: "s"))).At(280, 105, 78, 40);
        send.onSelect += _ => SendChat();
        if (OLManager.I?.chatManager is not { } chat) return;
        chat.Added += addMsg;
        _stopListening = () => chat.Added -= addMsg;
    }

    /// <summary>The chat on the screen.</summary>
    public static ChatBoxUI? I { get; private set; }

    public void addMsg(ChatMsgDto chatMsg)
    {
        string sender = chatMsg.sender.Length == 0 ? "未知" : chatMsg.sender;
        Text line = scrollRect.Content.Add(new Text($"{sender}: {chatMsg.msg}", "note", "bone")
        {
            Lead = (sender.EnumerateRunes().Count(), ColourOf(chatMsg)),
            Size = new(scrollRect.Size.X, 0),
        });
        line.Size = line.Size with { Y = line.TextSize.Y };
        if (scrollRect.Content.Children.Count > OLRoomModel.MostChatLines) scrollRect.Content.Children[0].Destroy();
        PlaceLines();
        updateScrollRectTime = StayTime;
    }

    /// <summary>The own line comes back from the host like everybody's.</summary>
    public void SendChat()
    {
        string typed = inputField.Field.Content;
        if (typed.Length == 0) return;
        ClientKCPNetCtrl.I?.SendMsg(createChatMsg(typed));
        inputField.Field.Content = "";
    }

    /// <summary>What was said before, also during a fight.</summary>
    protected override void Started()
    {
        scrollRect.Content.DestroyChildren();
        PlaceLines();
        foreach (ChatMsgDto line in OLRoomModel.I.getChatMsgList()) addMsg(line);
    }

    /// <summary>A new line holds the view at the end for a moment.</summary>
    protected override void Arrange()
    {
        if (updateScrollRectTime <= 0) return;
        updateScrollRectTime -= GameHost.I.Clock.DisplayDelta;
        scrollRect.VerticalPosition = 0;
    }

    protected override void Destroyed()
    {
        if (I == this) I = null;
        _stopListening?.Invoke();
    }

    private static MsgPlayerChat createChatMsg(string msgStr) => new() { message = msgStr, sender = ClientKCPNetCtrl.I?.playerInfo };

    private static Colour ColourOf(ChatMsgDto line) => Theme.Current.Colour(line.type switch
    {
        ChatMsgType.PLAYER when line.isSelfSend => "#0073ff",
        ChatMsgType.SYSTEM => "#ffce00",
        _ => "#FFFFFF",
    });

    private void PlaceLines()
    {
        IReadOnlyList<UiNode> lines = scrollRect.Content.Children;
        scrollRect.Content.Size = new(scrollRect.Size.X, MathF.Max(LinesHeight, lines.Sum(static line => line.Size.Y)));
        float at = 0;
        foreach (UiNode line in lines)
        {
            line.At(0, at);
            at += line.Size.Y;
        }
    }
}
