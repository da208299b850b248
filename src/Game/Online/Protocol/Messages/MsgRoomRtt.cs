namespace Yearlight.Online.Protocol.Messages;

/// <summary>How long the way to each player is. Room servers send it.</summary>
public sealed class MsgRoomRtt : MsgBase
{
    /// <summary>Round trips in ms by user id.</summary>
    public OrderedDictionary<byte, int> playerRtt = [];

    public override ProtocolIDEnum ProtocolID => ProtocolIDEnum.MsgRoomRtt;

    protected internal override void Fields(FieldCodec codec)
    {
        base.Fields(codec);
        int count = codec.Count(playerRtt.Count);
        if (codec.IsReading) playerRtt = [];
        for (int i = 0; i < count && !codec.IsUsedUp; i++)
        {
            (byte user, int rtt) = codec.IsReading ? default : playerRtt.GetAt(i);
            codec.Value(ref user);
            codec.Value(ref rtt);
            if (codec.IsReading) playerRtt.AddOnce(user, rtt);
        }
    }
}
