using System.Buffers.Binary;

namespace Yearlight.Online.Sessions.Transport;

/// <summary>
/// What surrounds the link: every datagram begins with its kind and a number that only the two sides know.
/// Call (number: the caller's own), Token (the caller's number, then the host's token), Join (the same two), then the rest,
/// each with the token. A host keeps nothing of a caller before its Join proves that the caller's address is its own.
/// </summary>
internal enum KcpPacket : byte
{
    Call = 1,
    Token = 2,
    Join = 3,
    Joined = 4,
    Data = 5,
    Alive = 6,
    Goodbye = 7,

    /// <summary>The host has ended: unlike after a goodbye, there is nothing to come back to.</summary>
    Closed = 8,

    /// <summary>A message of its own, beside the link.</summary>
    Loose = 9,
}

internal static class KcpPackets
{
    public const int HeadSize = 9;

    /// <summary>Bytes of content in a datagram.</summary>
    public const int Space = KcpSettings.Mtu - HeadSize;

    /// <summary>Calls are as long as their answers, so that nobody can use a host to multiply datagrams.</summary>
    public const int GreetingSize = HeadSize + 8;

    public static byte[] Greeting(KcpPacket kind, ulong caller, ulong token)
    {
        byte[] packet = new byte[GreetingSize];
        WriteHead(packet, kind, caller);
        BinaryPrimitives.WriteUInt64LittleEndian(packet.AsSpan(HeadSize), token);
        return packet;
    }

    public static void WriteHead(Span<byte> packet, KcpPacket kind, ulong number)
    {
        packet[0] = (byte)kind;
        BinaryPrimitives.WriteUInt64LittleEndian(packet[1..], number);
    }

    public static ulong Number(ReadOnlySpan<byte> packet) => BinaryPrimitives.ReadUInt64LittleEndian(packet[1..]);

    public static ulong Token(ReadOnlySpan<byte> greeting) => BinaryPrimitives.ReadUInt64LittleEndian(greeting[HeadSize..]);
}
