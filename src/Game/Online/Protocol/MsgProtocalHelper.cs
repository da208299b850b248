using System.Buffers.Binary;

namespace Yearlight.Online.Protocol;

/// <summary>Puts a message into its frame and takes it out: two bytes for the payload's length, one for the id, the payload.</summary>
public static class MsgProtocalHelper
{
    public const int HEAD_SIZE = 3;
    public const int MaxPayload = ushort.MaxValue;

    /// <summary>The frame to send, or nothing when the message can't travel.</summary>
    public static byte[]? EncodeMsg(BaseProtocol msg)
    {
        try
        {
            ReadOnlySpan<byte> payload = FieldWriter.PayloadOf(msg);
            if (msg.ProtocolID == ProtocolIDEnum.None) return Refuse("协议ID错误，请检查协议文件命名空间是否正确(HotFix.Protocol)");
            if (payload.Length > MaxPayload) return Refuse("writePosition 超出范围！");

            byte[] frame = new byte[HEAD_SIZE + payload.Length];
            BinaryPrimitives.WriteUInt16LittleEndian(frame, (ushort)payload.Length);
            frame[2] = (byte)msg.ProtocolID;
            payload.CopyTo(frame.AsSpan(HEAD_SIZE));
            return frame;
        }
        catch (Exception failure)
        {
            return Refuse($"MsgProtocalHelper.EncodeMsg Error: {failure.Message}\nStack Trace: {failure.StackTrace}");
        }
    }

    /// <summary>The message of the frame that these bytes begin with; nothing when they hold none that this game knows.</summary>
    public static BaseProtocol? DecodeMsg(ReadOnlyMemory<byte> data)
    {
        try
        {
            int length = BinaryPrimitives.ReadUInt16LittleEndian(data.Span);
            ReadOnlyMemory<byte> payload = data.Slice(HEAD_SIZE, length);
            BaseProtocol? msg = ProtocolFactory.CreateMsgProtocol(data.Span[2]);
            if (msg != null) FieldReader.Fill(msg, payload);
            return msg;
        }
        catch (Exception broken) when (broken is ArgumentException or InvalidDataException)
        {
            Log.Error("MsgProtocalHelper.DecodeMsg Error: " + broken.Message);
            return null;
        }
    }

    private static byte[]? Refuse(string why)
    {
        Log.Error(why);
        return null;
    }
}
