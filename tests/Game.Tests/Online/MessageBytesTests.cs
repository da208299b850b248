using Yearlight.Online.Protocol;
using Yearlight.Online.Protocol.Messages;
using Yearlight.Online.Protocol.Records;
using Yearlight.Platform;

namespace Yearlight.Online;

public class MessageBytesTests
{
    private static readonly (BaseProtocol Message, string Bytes)[] Frames =
    [
        (new ExitRoomReqMsg(), "01 00 96 00"),
        (new MsgConnectIDReq(), "05 00 01 00 00 00 00 00"),
        (new MsgConnectIDReq { isReConn = true, oldConnId = 7 }, "05 00 01 01 07 00 00 00"),
        (new MsgConnectIDRep { ConnID = 7, AssignedUserID = 2 }, "06 00 02 07 00 00 00 00 02"),
        (new MsgAllClientNtf { clientIdList = [7, 8] }, "11 00 03 00 00 00 00 00 02 00 00 00 07 00 00 00 08 00 00 00"),
        (new MsgRequest { ConnID = 7, UserID = 2, requestType = RequestType.RoomStatus }, "06 00 08 07 00 00 00 02 01"),
        (new MsgTimeSync { step = 1, clientSendTime = 1000 }, "29 00 09 01 E8 03" + Zeros(38)),
        (new MsgPlayerInputReq { gameFrame = 3, futureFrameNum = 29, keyDown = 8 }, "07 00 16 03 00 00 00 1D 08 00"),
        (new MsgPlayerInputNtf { frameInputDict = { [0] = new(), [1] = new() { sameAsPrev = true } } },
            "0D 00 15 02 00 00 00 00 00 00 01 00 00 00 01 00"),
        (new MsgPlayerInputNtf { frameInputDict = { [12] = new() { inputDict = { [1] = 8, [2] = 48 } }, [13] = new() { sameAsPrev = true } } },
            "13 00 15 02 0C 00 00 00 00 02 01 08 00 02 30 00 0D 00 00 00 01 00"),
        (new GameStatusMsg { UserID = 2, gameStatus = NetGameState.ROUND_READY }, "0C 00 14 02 05 FF" + Zeros(9)),
        (new GameStatusMsg
            {
                UserID = 1, gameStatus = NetGameState.ROUND_FIN, roundTime = 42,
                p1Status = new() { x = 1.5f, y = -2, hp = 1000, qi = 30, energy = 100 },
                p2Status = new() { x = -1.5f, y = -2, energy = 80, dead = true },
            },
            "2A 00 14 01 08 2A 00 00 00 00 00 0F 00 00 00 C0 3F 00 00 00 C0 E8 03 1E 00 64 00 00 " +
            "0F 00 00 00 C0 BF 00 00 00 C0 00 00 00 00 50 00 01"),
        (new MsgLostFrameReq { UserID = 2, fromFrameId = 7, toFrameId = 12 }, "09 00 17 02 07 00 00 00 0C 00 00 00"),
        (new MsgPlayerStateNtf { UserID = 2, serverTime = 5 }, "05 00 1F 02 05 00 00 00"),
        (new MsgSpecialReq { ConnID = 7, UserID = 2, requestType = SpecialRequestType.WILL_SHOW_AD }, "06 00 28 07 00 00 00 02 01"),
        (new MsgSpecialNtf { requestType = SpecialRequestType.WILL_SHOW_AD, success = true }, "07 00 29 00 00 00 00 00 01 01"),
        (new JoinRoomReplyMsg { succ = true }, "0A 00 0E" + Zeros(9) + " 01"),
        (new JoinRoomReplyMsg { message = "房间人数已满" },
            "1C 00 0E 00 00 00 00 00 12 00 00 00 E6 88 BF E9 97 B4 E4 BA BA E6 95 B0 E5 B7 B2 E6 BB A1 00"),
        (new ExitRoomMsg { ExitUserId = 2 }, "06 00 0F 00 00 00 00 00 02"),
        (new MsgRoomState { ConnID = 7, UserID = 2, actionState = PlayerActionStatus.SELECTING }, "1C 00 10 07 00 00 00 02 00 00 00 00 00 00 03" + Zeros(16)),
        (new MsgRoomState { ConnID = 7, UserID = 2, readyState = 1 }, "1C 00 10 07 00 00 00 02 00 00 00 00 01 00 00" + Zeros(16)),
        (new MsgRoomRtt { playerRtt = { [2] = 35 } }, "0B 00 A0 00 00 00 00 00 01 02 23 00 00 00"),
    ];

    [Fact]
    public void Every_message_travels_as_the_bytes_that_other_players_expect_and_comes_back_whole()
    {
        foreach ((BaseProtocol message, string bytes) in Frames)
        {
            Assert.Equal(bytes, Text(MsgProtocalHelper.EncodeMsg(message)!));
            BaseProtocol? read = MsgProtocalHelper.DecodeMsg(Bytes(bytes + " 55 55"));        // what follows the frame is not its own
            Assert.IsType(message.GetType(), read);
            Assert.Equal(bytes, Text(MsgProtocalHelper.EncodeMsg(read!)!));
        }
    }

    [Fact]
    public void The_self_test_carries_every_kind_of_field()
    {
        TestProtocol sent = new() { whole = -7, no = true, shortText = "灯", int64 = long.MinValue, single = 0.5f, status = new() { x = -3 }, players = [new() { level = 3 }] };
        Assert.Equal(sent.ToString(), Travel(sent).ToString());
        Assert.NotEqual(sent.ToString(), new TestProtocol().ToString());
    }

    [Fact]
    public void Cards_and_picks_travel_as_json_with_every_key_in_order()
    {
        var card = new PlayerInfo { name = "灯", level = 3, userId = 2, userType = PlayerUserType.CLIENT };
        byte[] frame = MsgProtocalHelper.EncodeMsg(new MsgPlayerInfo { playerInfo = card })!;
        const string json = """{"name":"灯","level":3,"faceFighterId":"","IsReady":false,"gameVersion":"","gameVersionLabel":"","gameVersionOL":"","deviceType":0,"inputType":0,"connId":0,"userId":2,"userType":2,"isReady":false,"isAds":false,"actionStatus":0,"rtt":0}""";
        Assert.Equal(json, System.Text.Encoding.UTF8.GetString(frame.AsSpan(12)));

        var picks = new RoomSelectDto { fighterSelect = ["raskel"], tryFighterSelect = ["raskel"], fzSelect = "dub", fzIsTry = true };
        var state = (MsgRoomState)Travel(new MsgRoomState { roomPlayerList = [card, card], p2Select = picks, mapSelect = "desert" });
        Assert.Equal(["灯", "灯"], state.roomPlayerList.Select(one => one.name));
        Assert.Equal(picks, state.p2Select);
        Assert.Equal(["raskel"], state.p2Select!.tryFighterSelect);
        Assert.Equal((true, "desert"), (state.p2Select.fzIsTry, state.mapSelect));
        Assert.Null(state.p1Select);
    }

    [Fact]
    public void Cards_of_others_are_fit_to_be_shown()
    {
        string json = $$"""{"name":"{{new string('a', 62)}}\n🏮🏮","level":3,"faceFighterId":null,"gameVersion":"{{new string('1', 99)}}","unknown":[1]}""";
        byte[] text = System.Text.Encoding.UTF8.GetBytes(json);
        byte[] frame = [(byte)(text.Length + 9), 0, 60, 0, 0, 0, 0, 0, (byte)text.Length, 0, 0, 0, .. text];
        PlayerInfo card = ((MsgPlayerInfo)MsgProtocalHelper.DecodeMsg(frame)!).playerInfo!;
        Assert.Equal((new string('a', 62) + " ", 3, "", 64), (card.name, card.level, card.faceFighterId, card.gameVersion.Length));
    }

    [Theory]
    [InlineData("raskel", "dub", 1, true)]
    [InlineData("raskel", "dub", 3, false)]
    [InlineData("raskel", "", 1, false)]
    [InlineData("raskel,", "dub", 1, false)]
    [InlineData("raskel,sellum,raskel", "dub", 3, true)]
    public void Picks_are_whole_with_enough_named_fighters_and_an_assist(string fighters, string assist, int wanted, bool isWhole)
    {
        Assert.Equal(isWhole, new RoomSelectDto { fighterSelect = [.. fighters.Split(',')], fzSelect = assist }.isSelected(wanted));
    }

    [Fact]
    public void A_payload_may_be_as_long_as_its_length_can_say_and_no_longer()
    {
        const int around = 5 + 4 + 4;                                                          // header and two lengths
        Assert.Equal(65535 + 3, MsgProtocalHelper.EncodeMsg(new MsgRoomName { roomName = new string('a', 65535 - around) })!.Length);
        Assert.Null(MsgProtocalHelper.EncodeMsg(new MsgRoomName { roomName = new string('a', 65536 - around) }));
    }

    [Theory]
    [InlineData("")]                                                                           // no head
    [InlineData("05 00 01 00")]                                                                // shorter than it says
    [InlineData("00 00 00")]
    [InlineData("00 00 11")]                                                                   // no such message
    [InlineData("0D 00 15 02 05 00 00 00 00 00 05 00 00 00 01 00")]                            // frame 5 twice
    [InlineData("0D 00 15 01 05 00 00 00 00 02 01 08 00 01 08 00")]                            // player 1 twice
    public void Broken_frames_are_no_messages(string bytes) => Assert.Null(MsgProtocalHelper.DecodeMsg(Bytes(bytes)));

    [Fact]
    public void A_shorter_payload_of_another_version_reads_on_as_zeros()
    {
        var request = (MsgPlayerInputReq)MsgProtocalHelper.DecodeMsg(Bytes("04 00 16 64 00 00 00"))!;
        Assert.Equal((100u, (byte)0, (short)0), (request.gameFrame, request.futureFrameNum, request.keyDown));
    }

    [Theory]
    [InlineData("09 00 03 00 00 00 00 00 FF FF FF FF")]                                        // 4 thousand million connections
    [InlineData("0F 00 03 00 00 00 00 00 FF FF FF FF 01 00 00 00 02 00")]                      // the same, ending within an entry
    [InlineData("10 00 10 00 00 00 00 00 00 00 00 00 00 00 00 FF FF FF 7F")]                   // 2 thousand million players
    [InlineData("0D 00 0A 00 00 00 00 00 FF FF FF 7F 41 42 43 44")]                            // a text beyond the end
    [InlineData("0D 00 0A 00 00 00 00 00 FF FF FF FF 41 42 43 44")]                            // a text of length -1
    public void A_count_that_the_payload_cannot_hold_ends_with_the_payload(string bytes)
    {
        long before = GC.GetAllocatedBytesForCurrentThread();
        Assert.NotNull(MsgProtocalHelper.DecodeMsg(Bytes(bytes)));
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 100_000);
    }

    [Fact]
    public void Random_bytes_never_break_the_reader()
    {
        Log.Enabled = false;
        try
        {
            var random = new Random(4);
            for (int i = 0; i < 50_000; i++)
            {
                byte[] frame = new byte[3 + random.Next(60)];
                random.NextBytes(frame);
                frame[0] = (byte)(frame.Length - 3);
                frame[1] = 0;
                frame[2] = (byte)Frames[random.Next(Frames.Length)].Message.ProtocolID;
                MsgProtocalHelper.DecodeMsg(frame);
            }
        }
        finally
        {
            Log.Enabled = true;
        }
    }

    private static BaseProtocol Travel(BaseProtocol message) => MsgProtocalHelper.DecodeMsg(MsgProtocalHelper.EncodeMsg(message)!)!;

    private static string Zeros(int count) => string.Concat(Enumerable.Repeat(" 00", count));

    private static string Text(byte[] bytes) => string.Join(" ", bytes.Select(one => one.ToString("X2")));

    private static byte[] Bytes(string text) => Convert.FromHexString(text.Replace(" ", ""));
}
