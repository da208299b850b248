using System.Buffers.Binary;
using System.Text;

namespace Yearlight.Online.Discovery;

/// <summary>
/// The small datagrams in which players look for each other. Each call takes a field's value and gives the one that counts from now
/// on: the same when writing, what was read when reading. So one list of fields serves both directions.
/// </summary>
public sealed class DiscoveryCodec
{
    private const int LongestText = 65534;

    private readonly List<byte>? _written;
    private readonly byte[] _read = [];
    private int _position;

    private DiscoveryCodec(long handshake)
    {
        _written = [];
        Span<byte> head = stackalloc byte[8];
        BinaryPrimitives.WriteInt64LittleEndian(head, handshake);
        _written.AddRange(head);
    }

    private DiscoveryCodec(byte[] datagram)
    {
        _read = datagram;
        _position = 8;
    }

    public static byte[] Write<T>(long handshake, T record, Action<DiscoveryCodec, T> fields) where T : class, new()
    {
        var codec = new DiscoveryCodec(handshake);
        codec.Record(record, fields);
        return [.. codec._written!];
    }

    /// <summary>The record of a datagram.</summary>
    /// <exception cref="InvalidDataException">Another program's datagram, or a broken one.</exception>
    public static T? Read<T>(long handshake, ReadOnlySpan<byte> datagram, Action<DiscoveryCodec, T> fields) where T : class, new()
    {
        if (datagram.Length < 8 || BinaryPrimitives.ReadInt64LittleEndian(datagram) != handshake) throw new InvalidDataException("Invalid handshake");
        return new DiscoveryCodec(datagram.ToArray()).Record(null, fields);
    }

    public byte Byte(byte value)
    {
        if (_written == null) return Take(1)[0];
        _written.Add(value);
        return value;
    }

    public bool Flag(bool value) => Byte(value ? (byte)1 : (byte)0) != 0;

    public int Int(int value)
    {
        long number = Long(value);
        return number == (int)number ? (int)number : throw new InvalidDataException($"{number} is too large");
    }

    /// <summary>Numbers near 0 take one byte, whatever their sign.</summary>
    public long Long(long value)
    {
        if (_written == null)
        {
            ulong folded = ReadVariable();
            return (long)(folded >> 1) ^ -(long)(folded & 1);
        }
        WriteVariable((ulong)(value << 1 ^ value >> 63));
        return value;
    }

    public string Text(string value)
    {
        if (_written == null)
        {
            int length = BinaryPrimitives.ReadUInt16LittleEndian(Take(2)) - 1;
            return length <= 0 ? "" : Encoding.UTF8.GetString(Take(length));
        }
        byte[] bytes = Encoding.UTF8.GetBytes(value);
        if (bytes.Length > LongestText) throw new InvalidDataException("A text is too long");
        WriteLittleEndian((ulong)bytes.Length + 1, 2);
        _written.AddRange(bytes);
        return value;
    }

    public T? Record<T>(T? value, Action<DiscoveryCodec, T> fields) where T : class, new()
    {
        if (!Flag(value != null)) return null;
        T record = value ?? new T();
        fields(this, record);
        return record;
    }

    private ulong ReadVariable()
    {
        byte first = Take(1)[0];
        switch (first)
        {
            case <= 240: return first;
            case <= 248: return 240 + ((ulong)(first - 241) << 8) + Take(1)[0];
            case 249: return 2288u + BinaryPrimitives.ReadUInt16BigEndian(Take(2));
        }
        ReadOnlySpan<byte> bytes = Take(first - 247);
        ulong number = 0;
        for (int i = 0; i < bytes.Length; i++) number |= (ulong)bytes[i] << (8 * i);
        return number;
    }

    private void WriteVariable(ulong number)
    {
        switch (number)
        {
            case <= 240:
                _written!.Add((byte)number);
                return;
            case <= 2287:
                _written!.AddRange([(byte)((number - 240 >> 8) + 241), (byte)(number - 240)]);
                return;
            case <= 67823:
                _written!.AddRange([249, (byte)(number - 2288 >> 8), (byte)(number - 2288)]);
                return;
        }
        int size = 3;
        while (size < 8 && number >> (8 * size) != 0) size++;
        _written!.Add((byte)(247 + size));
        WriteLittleEndian(number, size);
    }

    private void WriteLittleEndian(ulong number, int size)
    {
        for (int i = 0; i < size; i++) _written!.Add((byte)(number >> (8 * i)));
    }

    private ReadOnlySpan<byte> Take(int count)
    {
        if (count > _read.Length - _position) throw new InvalidDataException("The datagram ends too soon");
        _position += count;
        return _read.AsSpan(_position - count, count);
    }
}
