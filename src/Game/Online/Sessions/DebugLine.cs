using System.Globalization;
using System.Runtime.CompilerServices;

namespace Yearlight.Online.Sessions;

/// <summary>A line for those who look for a fault. It is put together only while somebody reads such lines, so it may stand in any loop.</summary>
[InterpolatedStringHandler]
public ref struct DebugLine
{
    private DefaultInterpolatedStringHandler _text;

    public DebugLine(int literalLength, int formattedCount, out bool isRead)
    {
        isRead = OLLogger.logDebug;
        _text = isRead ? new(literalLength, formattedCount, CultureInfo.InvariantCulture) : default;
    }

    public void AppendLiteral(string text) => _text.AppendLiteral(text);

    public void AppendFormatted<T>(T value) => _text.AppendFormatted(value);

    internal string Take() => _text.ToStringAndClear();
}
