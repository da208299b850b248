namespace Yearlight.Online.Protocol.Messages;

/// <summary>Goes back and forth between client and host, each of whom fills in its times (Unix time in ms) and counts the step on.</summary>
public sealed class MsgTimeSync : BaseProtocol
{
    /// <summary>1 the client asks, 2 the host answers, 3 the client reports, 4 the host announces the start.</summary>
    public byte step;
    public long clientSendTime;
    public long serverRecvTime;
    public long serverSendTime;
    public long clientRecvTime;
    public long gameStartTime;

    public override ProtocolIDEnum ProtocolID => ProtocolIDEnum.MsgTimeSync;

    protected internal override void Fields(FieldCodec codec)
    {
        codec.Value(ref step);
        codec.Value(ref clientSendTime);
        codec.Value(ref serverRecvTime);
        codec.Value(ref serverSendTime);
        codec.Value(ref clientRecvTime);
        codec.Value(ref gameStartTime);
    }
}
