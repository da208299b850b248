using System.Buffers;
using System.Text;

namespace Yearlight.Online.Protocol;

/// <summary>Appends the fields of a message to its payload.</summary>
internal sealed class FieldWriter : FieldCodec
{
    private readonly ArrayBufferWriter<byte> _payload = new();

    public override bool IsReading => false;

    public override bool IsUsedUp => false;

    public ReadOnlySpan<byte> Payload => _payload.WrittenSpan;

    /// <summary>The payload of one message.</summary>
    public static ReadOnlySpan<byte> PayloadOf(BaseProtocol message)
    {
        var writer = new FieldWriter();
        message.Fields(writer);
        return writer.Payload;
    }

    public override void Text(ref string value) => Prefixed(Encoding.UTF8.GetBytes(value ?? ""));

    public override void Json<T>(ref T? record) where T : class => Prefixed(record == null ? [] : WireJson.Write(record));

    public override void JsonList<T>(ref List<T> records)
    {
        int count = records.Count;
        Value(ref count);
        foreach (T record in records) Prefixed(WireJson.Write(record));
    }

    public override void Nested<T>(ref T? message) where T : class
    {
        ReadOnlySpan<byte> payload = message == null ? [] : PayloadOf(message);
        if (payload.Length > MsgProtocalHelper.MaxPayload)
        {
            Log.Error("writePosition 超出范围！");
            payload = [];
        }
        ushort length = (ushort)payload.Length;
        Value(ref length);
        _payload.Write(payload);
    }

    protected override void Bytes(Span<byte> bytes) => _payload.Write(bytes);

    private void Prefixed(ReadOnlySpan<byte> bytes)
    {
        int length = bytes.Length;
        Value(ref length);
        _payload.Write(bytes);
    }
}
