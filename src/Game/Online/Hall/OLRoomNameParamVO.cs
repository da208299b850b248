namespace Yearlight.Online.Hall;

/// <summary>A room's name and password, to be edited.</summary>
public sealed class OLRoomNameParamVO
{
    public delegate void OLRoomNameHandler(OLRoomNameParamVO edited);

    public delegate void OLRoomNameCancelHandler();

    public string title { get; init; } = "创建房间";

    public string roomName { get; init; } = "";

    public bool needPass { get; init; }

    public string roomPass { get; init; } = "";

    public OLRoomNameHandler? handler { get; init; }

    public OLRoomNameCancelHandler? cancelHandler { get; init; }
}
