using System.Runtime.InteropServices;

namespace Yearlight.Online.Protocol;

/// <summary>
/// Goes through the fields of a message, either writing or reading them: one list of fields serves both directions.
/// Numbers are little-endian; texts and records carry their length in front.
/// </summary>
public abstract class FieldCodec
{
    public abstract bool IsReading { get; }

    /// <summary>Reading: nothing of the payload is left, so a list ends here whatever its count says.</summary>
    public abstract bool IsUsedUp { get; }

    /// <summary>A number of fixed width, or an enumeration.</summary>
    public void Value<T>(ref T value) where T : unmanaged
    {
        Span<byte> bytes = MemoryMarshal.AsBytes(new Span<T>(ref value));
        if (!BitConverter.IsLittleEndian) bytes.Reverse();
        Bytes(bytes);
        if (!BitConverter.IsLittleEndian) bytes.Reverse();
    }

    /// <summary>One byte; everything but 0 is true.</summary>
    public void Flag(ref bool value)
    {
        byte number = value ? (byte)1 : (byte)0;
        Value(ref number);
        value = number != 0;
    }

    /// <summary>The number of entries that follow, as one byte.</summary>
    public int Count(int count)
    {
        byte number = checked((byte)count);
        Value(ref number);
        return number;
    }

    /// <summary>A text of any length. Nothing and the empty text are the same, and come back as the empty one.</summary>
    public abstract void Text(ref string value);

    /// <summary>A record as JSON text.</summary>
    public abstract void Json<T>(ref T? record) where T : class;

    public abstract void JsonList<T>(ref List<T> records) where T : class;

    /// <summary>A message inside this one, with its length in front.</summary>
    public abstract void Nested<T>(ref T? message) where T : BaseProtocol, new();

    /// <summary>Writes these bytes, or fills them: with zeros when the payload ends before.</summary>
    protected abstract void Bytes(Span<byte> bytes);
}
