namespace Yearlight.Online.Protocol;

/// <summary>A message between two players' machines. It states its fields once, in the order in which they travel.</summary>
public abstract class BaseProtocol
{
    /// <summary>What the message is; none for records that travel only inside others.</summary>
    public virtual ProtocolIDEnum ProtocolID => ProtocolIDEnum.None;

    /// <summary>Hands every field to the codec, which writes it or fills it.</summary>
    protected internal abstract void Fields(FieldCodec codec);
}
