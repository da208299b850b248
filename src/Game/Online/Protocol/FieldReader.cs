using System.Text;
using System.Text.Json;

namespace Yearlight.Online.Protocol;

/// <summary>
/// Reads the fields of a message out of bytes that anybody may have sent: no length and no count in them is believed further
/// than the payload reaches.
/// </summary>
internal sealed class FieldReader : FieldCodec
{
    /// <summary>A short payload reads on as zeros up to the next of these sizes, so that a message may grow new fields at its end.</summary>
    private static readonly int[] PaddedSizes = [16, 32, 128, 512, 1024];

    private readonly ReadOnlyMemory<byte> _payload;
    private readonly ProtocolIDEnum _message;
    private readonly int _readable;
    private int _position;
    private bool _hasRunOut;
    private bool _hasComplained;

    private FieldReader(ReadOnlyMemory<byte> payload, bool isPadded, ProtocolIDEnum message)
    {
        _payload = payload;
        _message = message;
        _readable = isPadded ? Padded(payload.Length) : payload.Length;
    }

    public override bool IsReading => true;

    public override bool IsUsedUp => _hasRunOut || _position >= _payload.Length;

    /// <summary>Fills a message; an empty payload leaves it as it was made.</summary>
    public static void Fill(BaseProtocol message, ReadOnlyMemory<byte> payload)
    {
        if (!payload.IsEmpty) message.Fields(new FieldReader(payload, isPadded: true, message.ProtocolID));
    }

    public override void Text(ref string value)
    {
        ReadOnlySpan<byte> text = Prefixed();
        int end = text.IndexOf((byte)0);
        value = Encoding.UTF8.GetString(end < 0 ? text : text[..end]);
    }

    public override void Json<T>(ref T? record) where T : class => record = ReadJson<T>();

    public override void JsonList<T>(ref List<T> records)
    {
        int count = 0;
        Value(ref count);
        records = [];
        for (int i = 0; i < count && !IsUsedUp; i++)
        {
            if (ReadJson<T>() is { } record) records.Add(record);
        }
    }

    public override void Nested<T>(ref T? message) where T : class
    {
        ushort length = 0;
        Value(ref length);
        message = length == 0 ? null : new T();
        if (message == null || !Take(length, out ReadOnlyMemory<byte> payload)) return;
        message.Fields(new FieldReader(payload, isPadded: false, _message));
    }

    protected override void Bytes(Span<byte> bytes)
    {
        bytes.Clear();
        if (_position + bytes.Length > _readable)
        {
            _hasRunOut = true;
            Complain("the payload ends before its fields do");
            return;
        }
        int there = Math.Clamp(_payload.Length - _position, 0, bytes.Length);
        if (there > 0) _payload.Span.Slice(_position, there).CopyTo(bytes);
        _position += bytes.Length;
    }

    private static int Padded(int length)
    {
        foreach (int size in PaddedSizes)
        {
            if (length <= size) return size;
        }
        return length;
    }

    private T? ReadJson<T>() where T : class
    {
        ReadOnlySpan<byte> text = Prefixed();
        if (text.IsEmpty) return null;
        try
        {
            return WireJson.Read<T>(text);
        }
        catch (JsonException broken)
        {
            Complain(broken.Message);
            return null;
        }
    }

    private ReadOnlySpan<byte> Prefixed()
    {
        int length = 0;
        Value(ref length);
        return length > 0 && Take(length, out ReadOnlyMemory<byte> bytes) ? bytes.Span : [];
    }

    private bool Take(int length, out ReadOnlyMemory<byte> bytes)
    {
        bool isThere = length <= _payload.Length - _position;
        bytes = isThere ? _payload.Slice(_position, length) : default;
        if (isThere)
        {
            _position += length;
            return true;
        }
        _hasRunOut = true;
        Complain("a length reaches beyond the payload");
        return false;
    }

    /// <summary>One line for each message, however broken it is.</summary>
    private void Complain(string why)
    {
        if (!_hasComplained) Log.Error($"BaseProtocol.Error: {why}\n ProtocolID: {_message}");
        _hasComplained = true;
    }
}
