namespace Yearlight.Online.Protocol.Messages;

/// <summary>One fighter as a player's machine sees it at the end of a round.</summary>
public sealed class PlayerGameStatus : BaseProtocol
{
    public float x;
    public float y;
    public ushort hp;
    public ushort qi;
    public ushort energy;
    public bool dead;

    protected internal override void Fields(FieldCodec codec)
    {
        codec.Value(ref x);
        codec.Value(ref y);
        codec.Value(ref hp);
        codec.Value(ref qi);
        codec.Value(ref energy);
        codec.Flag(ref dead);
    }
}
