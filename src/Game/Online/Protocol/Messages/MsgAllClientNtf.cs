namespace Yearlight.Online.Protocol.Messages;

/// <summary>The connections of all clients. Room servers may send it; this game only knows how it looks.</summary>
public sealed class MsgAllClientNtf : MsgBase
{
    public List<int> clientIdList = [];

    public override ProtocolIDEnum ProtocolID => ProtocolIDEnum.MsgAllClientNtf;

    protected internal override void Fields(FieldCodec codec)
    {
        base.Fields(codec);
        uint count = (uint)clientIdList.Count;
        codec.Value(ref count);
        if (codec.IsReading) clientIdList = [];
        for (int i = 0; i < count && !codec.IsUsedUp; i++)
        {
            int id = codec.IsReading ? 0 : clientIdList[i];
            codec.Value(ref id);
            if (codec.IsReading) clientIdList.Add(id);
        }
    }
}
