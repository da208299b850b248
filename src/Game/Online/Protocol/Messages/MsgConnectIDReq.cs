namespace Yearlight.Online.Protocol.Messages;

/// <summary>The first words of a client on every new connection: it wants to be registered.</summary>
public sealed class MsgConnectIDReq : BaseProtocol
{
    /// <summary>It was here before and wants its place back.</summary>
    public bool isReConn;

    /// <summary>The connection it had; 0 when it never had one.</summary>
    public int oldConnId;

    public override ProtocolIDEnum ProtocolID => ProtocolIDEnum.MsgConnectIDReq;

    protected internal override void Fields(FieldCodec codec)
    {
        codec.Flag(ref isReConn);
        codec.Value(ref oldConnId);
    }
}
