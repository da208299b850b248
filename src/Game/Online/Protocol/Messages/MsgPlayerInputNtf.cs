namespace Yearlight.Online.Protocol.Messages;

/// <summary>The host tells everybody's keys for some logic frames.</summary>
public sealed class MsgPlayerInputNtf : BaseProtocol
{
    public const int MaxFrames = 255;

    /// <summary>By logic frame, in the order in which they travel; at most <see cref="MaxFrames"/>.</summary>
    public OrderedDictionary<uint, FrameInput> frameInputDict = [];

    public override ProtocolIDEnum ProtocolID => ProtocolIDEnum.MsgKeyInputNtf;

    protected internal override void Fields(FieldCodec codec)
    {
        int count = codec.Count(frameInputDict.Count);
        if (codec.IsReading) frameInputDict = new(count);
        for (int i = 0; i < count && !codec.IsUsedUp; i++)
        {
            (uint frame, FrameInput input) = codec.IsReading ? new(0, new FrameInput()) : frameInputDict.GetAt(i);
            codec.Value(ref frame);
            codec.Flag(ref input.sameAsPrev);
            Keys(codec, input.inputDict);
            if (codec.IsReading) frameInputDict.AddOnce(frame, input);
        }
    }

    private static void Keys(FieldCodec codec, OrderedDictionary<byte, short> keys)
    {
        int count = codec.Count(keys.Count);
        for (int i = 0; i < count && !codec.IsUsedUp; i++)
        {
            (byte user, short mask) = codec.IsReading ? default : keys.GetAt(i);
            codec.Value(ref user);
            codec.Value(ref mask);
            if (codec.IsReading) keys.AddOnce(user, mask);
        }
    }
}
