using Yearlight.Online.Protocol.Records;

namespace Yearlight.Online.Protocol.Messages;

/// <summary>A field of each kind: whoever doubts the way between two machines sends it, and looks at the log of the other.</summary>
public sealed class TestProtocol : BaseProtocol
{
    public int whole = 1;
    public byte small = 2;
    public bool yes = true;
    public bool no;
    public string greeting = "hello world", longText = string.Concat(Enumerable.Repeat("!!hello world!!", 11)), shortText = "H W";
    public short int16 = 3;
    public ushort uint16 = 4;
    public uint uint32 = 5;
    public long int64 = 30000;
    public float single = 4123.56f;
    public PlayerInfo? player = new() { name = "测试", level = 100 };
    public List<PlayerInfo> players = [new() { name = "测试", level = 100 }];
    public PlayerGameStatus? status = new() { x = 10, y = 20, hp = 100 };

    public override ProtocolIDEnum ProtocolID => ProtocolIDEnum.Test;

    protected internal override void Fields(FieldCodec codec)
    {
        codec.Value(ref whole);
        codec.Value(ref small);
        codec.Flag(ref yes);
        codec.Flag(ref no);
        codec.Text(ref greeting);
        codec.Text(ref longText);
        codec.Text(ref shortText);
        codec.Value(ref int16);
        codec.Value(ref uint16);
        codec.Value(ref uint32);
        codec.Value(ref int64);
        codec.Value(ref single);
        codec.Json(ref player);
        codec.JsonList(ref players);
        codec.Nested(ref status);
        if (codec.IsReading && Log.Least <= LogLevel.Info) Log.Info(ToString());
    }

    public override string ToString() => FormattableString.Invariant($"""
        reading ---------------------------------------
        {whole} {small} {yes} {no} {greeting} {longText} {shortText} {int16} {uint16} {uint32} {int64} {single}
        JSON ============== {player?.name} {player?.level}
        JSON List ============== {players.Count} {players.FirstOrDefault()?.name}
        BaseProtocol ============== {status?.x} {status?.y} {status?.hp}
        """);
}
