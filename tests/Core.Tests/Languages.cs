using System.Globalization;

namespace Yearlight.Core;

internal static class Languages
{
    /// <summary>Writes numbers as German does: 1.234,5.</summary>
    public static CultureInfo German { get; } = Make();

    private static CultureInfo Make()
    {
        var culture = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        culture.NumberFormat.NumberDecimalSeparator = ",";
        culture.NumberFormat.NumberGroupSeparator = ".";
        return culture;
    }
}
