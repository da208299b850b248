namespace Yearlight.Online.Protocol.Messages;

/// <summary>A player's keys for some frames to come. The host knows the sender by its connection.</summary>
public sealed class MsgPlayerInputReq : BaseProtocol
{
    /// <summary>The first logic frame that the keys are meant for.</summary>
    public uint gameFrame;

    /// <summary>How many frames after it they also cover.</summary>
    public byte futureFrameNum = 2;
    public short keyDown;

    public override ProtocolIDEnum ProtocolID => ProtocolIDEnum.MsgKeyInputReq;

    protected internal override void Fields(FieldCodec codec)
    {
        codec.Value(ref gameFrame);
        codec.Value(ref futureFrameNum);
        codec.Value(ref keyDown);
    }
}
