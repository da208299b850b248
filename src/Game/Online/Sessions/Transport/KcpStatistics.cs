using System.Globalization;

namespace Yearlight.Online.Sessions.Transport;

/// <summary>How busy connections are: segments that wait to be sent or answered, messages and segments that wait to be taken.</summary>
public readonly record struct KcpStatistics(int SendQueue, int ReceiveQueue, int SendBuffer, int ReceiveBuffer)
{
    public static KcpStatistics operator +(KcpStatistics one, KcpStatistics other) => new(
        one.SendQueue + other.SendQueue, one.ReceiveQueue + other.ReceiveQueue, one.SendBuffer + other.SendBuffer, one.ReceiveBuffer + other.ReceiveBuffer);

    /// <summary>"1023 B", "1.00 KB": the unit changes at each 1024.</summary>
    public static string PrettyBytes(long bytes) => bytes switch
    {
        < 1L << 10 => $"{bytes} B",
        < 1L << 20 => Of(bytes, 10, "KB"),
        < 1L << 30 => Of(bytes, 20, "MB"),
        _ => Of(bytes, 30, "GB"),
    };

    private static string Of(long bytes, int power, string unit) => string.Create(CultureInfo.InvariantCulture, $"{bytes / (float)(1L << power):F2} {unit}");
}
