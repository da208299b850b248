namespace Yearlight.Online.Protocol.Messages;

/// <summary>A player reports how far its round is; the host confirms to all what everybody has reported.</summary>
public sealed class GameStatusMsg : MsgTinyBase
{
    public const byte NoClock = 255;

    public NetGameState gameStatus;

    /// <summary>The round's clock, or <see cref="NoClock"/>.</summary>
    public byte roundTime = NoClock;
    public uint serverTime;

    /// <summary>The host confirms that every player is this far.</summary>
    public bool isSync;
    public PlayerGameStatus? p1Status;
    public PlayerGameStatus? p2Status;

    public override ProtocolIDEnum ProtocolID => ProtocolIDEnum.MsgGameStatus;

    protected internal override void Fields(FieldCodec codec)
    {
        base.Fields(codec);
        codec.Value(ref gameStatus);
        codec.Value(ref roundTime);
        codec.Value(ref serverTime);
        codec.Flag(ref isSync);
        codec.Nested(ref p1Status);
        codec.Nested(ref p2Status);
    }
}
