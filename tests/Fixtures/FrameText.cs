using System.Text;
using Yearlight.Battle;

namespace Yearlight.Fixtures;

/// <summary>
/// Everything that decides a fight in one logic frame, a value a line: two machines that compute the same fight
/// write the same lines, and the first one that differs names the culprit.
/// </summary>
public static class FrameText
{
    public static string Of(GameCtrl game)
    {
        var text = new StringBuilder();
        StateWalk.Over(game, (path, value) => text.Append(path).Append(' ').Append(value).AppendLine());
        return text.ToString();
    }

    /// <summary>The same with a number for each line: quick to make, and enough to find the line that differs.</summary>
    public static long[] NumbersOf(GameCtrl game)
    {
        List<long> numbers = [];
        StateWalk.Over(game, numbers: numbers);
        return [.. numbers];
    }

    /// <summary>The same in one number.</summary>
    public static ulong HashOf(GameCtrl game) => StateWalk.Over(game);
}
