using System.Buffers.Binary;

namespace Yearlight.Online.Sessions.Transport;

/// <summary>
/// KCP: messages arrive whole, once and in order, though the datagrams that carry them may be lost, doubled or overtaken.
/// A message travels as numbered segments; each datagram holds as many as fit. Every segment also tells up to which number its
/// sender has received everything, and how many more it takes. Times are ms of any clock that wraps around.
/// What was not answered yet rides along wherever a datagram has room: on a line that loses much, nobody waits for a message that
/// was sent only once.
/// </summary>
public sealed class KcpLink(uint conversation, KcpSettings settings, EarlyRoom room, int datagramSize, Action<ReadOnlyMemory<byte>> sendDatagram)
{
    private const int HeadSize = 24;
    private const byte Push = 81;
    private const byte Acknowledge = 82;

    /// <summary>Messages are 65538 bytes at most, which is less than so many segments.</summary>
    private const int MaxFragments = 64;
    private const int MaxWaiting = 10_000;

    /// <summary>A player that comes back from a long loading screen is heard again within this time.</summary>
    private const int LongestResend = 1000;

    /// <summary>Ms after which an unanswered segment rides along once more, and after which it does not wait for company.</summary>
    private const int RideAgain = 30, RideAlone = 60;

    private readonly Queue<OutSegment> _waiting = [];
    private readonly List<OutSegment> _onTheWay = [];
    private readonly List<(uint Number, uint Time)> _acknowledges = [];
    private readonly Dictionary<uint, InSegment> _early = [];
    private readonly Queue<ReadOnlyMemory<byte>> _received = [];
    private readonly List<byte[]> _fragments = [];
    private readonly byte[] _datagram = new byte[datagramSize];
    private int _used;

    private uint _nextNumber;
    private uint _expected;
    private int _fragmentsToCome;
    private int _peerWindow = settings.ReceiveWindow;
    private int _deviation;
    private int _resendAfter = 200;

    /// <summary>Smoothed round trip in ms; 0 before the first answer.</summary>
    public int Srtt { get; private set; }

    /// <summary>A segment was sent again and again without any answer.</summary>
    public bool IsDead { get; private set; }

    /// <summary>The other side takes less than is sent to it.</summary>
    public bool IsCongested => _waiting.Count > MaxWaiting;

    public KcpStatistics Statistics => new(_waiting.Count, _received.Count, _onTheWay.Count, _early.Count);

    private int SegmentSize => datagramSize - HeadSize;

    private uint FirstOnTheWay => _nextNumber - (uint)_onTheWay.Count;

    /// <summary>The longest message, in datagrams of this size.</summary>
    public static int LongestMessage(int datagramSize) => MaxFragments * (datagramSize - HeadSize);

    /// <summary>Queues a message for the next <see cref="Flush"/>; false when it is too long to travel.</summary>
    public bool Send(ReadOnlySpan<byte> message)
    {
        int fragments = Math.Max(1, (message.Length + SegmentSize - 1) / SegmentSize);
        if (fragments > MaxFragments) return false;
        while (fragments-- > 0)
        {
            int length = Math.Min(SegmentSize, message.Length);
            _waiting.Enqueue(new OutSegment { FragmentsToCome = (byte)fragments, Data = message[..length].ToArray() });
            message = message[length..];
        }
        return true;
    }

    /// <summary>The next whole message.</summary>
    public bool TryReceive(out ReadOnlyMemory<byte> message) => _received.TryDequeue(out message);

    /// <summary>Takes in a datagram; false when no such link can have sent it.</summary>
    public bool Input(ReadOnlySpan<byte> datagram, uint now)
    {
        int newest = -1;
        while (!datagram.IsEmpty)
        {
            if (datagram.Length < HeadSize) return false;
            Head head = Head.Read(datagram);
            datagram = datagram[HeadSize..];
            if (head.Conversation != conversation || head.Length > datagram.Length || !DropUpTo(head.ReceivedUpTo)) return false;
            _peerWindow = Math.Max(1, (int)head.Window);

            bool isGood = head.Command switch
            {
                Push => TakeSegment(head, datagram[..(int)head.Length]),
                Acknowledge => TakeAcknowledge(head, now, ref newest),
                _ => false,
            };
            if (!isGood) return false;
            datagram = datagram[(int)head.Length..];
        }
        CountOvertaken(newest);
        return true;
    }

    /// <summary>Sends what is due: answers, new segments, and those that seem lost.</summary>
    public void Flush(uint now)
    {
        foreach ((uint number, uint time) in _acknowledges) Write(Acknowledge, 0, time, number, []);
        _acknowledges.Clear();

        int window = Math.Min(settings.SendWindow, _peerWindow);
        while (_onTheWay.Count < window && _waiting.TryDequeue(out OutSegment? next))
        {
            next.Number = _nextNumber++;
            _onTheWay.Add(next);
        }
        foreach (OutSegment segment in _onTheWay)
        {
            if (segment.IsDue(now, _resendAfter, settings)) WritePush(segment, now);
            IsDead |= segment.TimesSent >= settings.MaxRetransmits;
        }
        if (_used > 0 || IsWaiting(now)) FillUp(now);
        SendDatagram();
    }

    /// <summary>The other side is gone: what waited here makes room for others.</summary>
    public void Close()
    {
        for (int kept = _early.Count; kept > 0; kept--) room.GiveBack(kept);
        _early.Clear();
    }

    private bool IsWaiting(uint now) => _onTheWay.Count > 0 && now - _onTheWay[0].LastSent >= RideAlone;

    private void FillUp(uint now)
    {
        foreach (OutSegment segment in _onTheWay)
        {
            int space = datagramSize - _used - HeadSize;
            if (space <= 0) return;
            if (segment.Data.Length <= space && !segment.HasArrived && now - segment.LastSent >= RideAgain) WritePush(segment, now);
        }
    }

    /// <summary>The other side has everything before this number; false when it speaks of what was never sent.</summary>
    private bool DropUpTo(uint number)
    {
        int count = (int)(number - FirstOnTheWay);
        if (count > _onTheWay.Count) return false;
        if (count > 0) _onTheWay.RemoveRange(0, count);
        return true;
    }

    private bool TakeAcknowledge(Head head, uint now, ref int newest)
    {
        int index = (int)(head.Number - FirstOnTheWay);
        if (index >= _onTheWay.Count) return false;
        int trip = (int)(now - head.Time);
        if (trip is >= 0 and < 60_000) Measure(trip);
        if (index < 0) return true;
        _onTheWay[index].HasArrived = true;
        newest = Math.Max(newest, index);
        return true;
    }

    private void Measure(int trip)
    {
        _deviation = Srtt == 0 ? trip / 2 : (3 * _deviation + Math.Abs(trip - Srtt)) / 4;
        Srtt = Math.Max(1, Srtt == 0 ? trip : (7 * Srtt + trip) / 8);
        int shortest = settings.NoDelay ? 30 : 100;
        _resendAfter = Math.Clamp(Srtt + Math.Max(settings.Interval, 4 * _deviation), shortest, LongestResend);
    }

    private void CountOvertaken(int newest)
    {
        for (int i = 0; i < newest && i < _onTheWay.Count; i++) _onTheWay[i].TimesOvertaken++;
    }

    private bool TakeSegment(Head head, ReadOnlySpan<byte> data)
    {
        int ahead = (int)(head.Number - _expected);
        if (ahead < 0 || _early.ContainsKey(head.Number))
        {
            if (_acknowledges.Count == 0) _acknowledges.Add((head.Number, head.Time));   // one answer tells what has come before
            return true;
        }
        if (ahead >= settings.ReceiveWindow || (ahead > 0 && !room.TryTake(_early.Count))) return true;   // comes again when there is room
        _acknowledges.Add((head.Number, head.Time));
        InSegment segment = new(head.FragmentsToCome, data.ToArray());
        if (ahead > 0)
        {
            _early.Add(head.Number, segment);
            return true;
        }
        bool isGood = Take(segment);
        while (isGood && _early.Remove(_expected, out segment))
        {
            room.GiveBack(_early.Count + 1);
            isGood = Take(segment);
        }
        return isGood;
    }

    /// <summary>The segment that all wait for.</summary>
    private bool Take(InSegment segment)
    {
        _expected++;
        bool fits = _fragmentsToCome == 0 ? segment.FragmentsToCome < MaxFragments : segment.FragmentsToCome == _fragmentsToCome - 1;
        if (!fits) return false;
        _fragmentsToCome = segment.FragmentsToCome;
        _fragments.Add(segment.Data);
        if (_fragmentsToCome > 0) return true;
        _received.Enqueue(_fragments.Count == 1 ? segment.Data : Join(_fragments));
        _fragments.Clear();
        return true;
    }

    private static byte[] Join(List<byte[]> fragments)
    {
        byte[] message = new byte[fragments.Sum(static part => part.Length)];
        int at = 0;
        foreach (byte[] part in fragments)
        {
            part.CopyTo(message, at);
            at += part.Length;
        }
        return message;
    }

    private void WritePush(OutSegment segment, uint now)
    {
        segment.LastSent = now;
        Write(Push, segment.FragmentsToCome, now, segment.Number, segment.Data);
    }

    private void Write(byte command, byte fragmentsToCome, uint time, uint number, ReadOnlySpan<byte> data)
    {
        if (_used + HeadSize + data.Length > datagramSize) SendDatagram();
        int window = settings.ReceiveWindow - _early.Count;                  // at least 1: the segment that all wait for has a place
        new Head(conversation, command, fragmentsToCome, (ushort)window, time, number, _expected, (uint)data.Length).Write(_datagram.AsSpan(_used));
        data.CopyTo(_datagram.AsSpan(_used + HeadSize));
        _used += HeadSize + data.Length;
    }

    private void SendDatagram()
    {
        if (_used > 0) sendDatagram(_datagram.AsMemory(0, _used));
        _used = 0;
    }

    private readonly record struct InSegment(byte FragmentsToCome, byte[] Data);

    private readonly record struct Head(
        uint Conversation, byte Command, byte FragmentsToCome, ushort Window, uint Time, uint Number, uint ReceivedUpTo, uint Length)
    {
        public static Head Read(ReadOnlySpan<byte> from) => new(
            BinaryPrimitives.ReadUInt32LittleEndian(from), from[4], from[5], BinaryPrimitives.ReadUInt16LittleEndian(from[6..]),
            BinaryPrimitives.ReadUInt32LittleEndian(from[8..]), BinaryPrimitives.ReadUInt32LittleEndian(from[12..]),
            BinaryPrimitives.ReadUInt32LittleEndian(from[16..]), BinaryPrimitives.ReadUInt32LittleEndian(from[20..]));

        public void Write(Span<byte> to)
        {
            BinaryPrimitives.WriteUInt32LittleEndian(to, Conversation);
            to[4] = Command;
            to[5] = FragmentsToCome;
            BinaryPrimitives.WriteUInt16LittleEndian(to[6..], Window);
            BinaryPrimitives.WriteUInt32LittleEndian(to[8..], Time);
            BinaryPrimitives.WriteUInt32LittleEndian(to[12..], Number);
            BinaryPrimitives.WriteUInt32LittleEndian(to[16..], ReceivedUpTo);
            BinaryPrimitives.WriteUInt32LittleEndian(to[20..], Length);
        }
    }

    private sealed class OutSegment
    {
        private uint _resendAt;
        private int _wait;

        public required byte FragmentsToCome { get; init; }
        public required byte[] Data { get; init; }
        public uint Number { get; set; }
        public uint LastSent { get; set; }
        public int TimesSent { get; private set; }
        public int TimesOvertaken { get; set; }
        public bool HasArrived { get; set; }

        /// <summary>Asks whether to send it now, and counts that as done. Each time it waits half as long again for an answer.</summary>
        public bool IsDue(uint now, int resendAfter, KcpSettings settings)
        {
            bool isLate = TimesSent > 0 && (int)(now - _resendAt) >= 0;
            bool isOvertaken = TimesOvertaken >= settings.FastResend;
            if (HasArrived || !(TimesSent == 0 || isLate || isOvertaken)) return false;

            _wait = Math.Min(isLate ? _wait + _wait / 2 : resendAfter, LongestResend);
            _resendAt = now + (uint)_wait;
            TimesSent++;
            TimesOvertaken = 0;
            return true;
        }
    }
}
