using System.Globalization;

namespace Yearlight.App.FightHud;

/// <summary>Texts of small numbers, made once: bars that change in each frame make no garbage.</summary>
internal static class UiNumbers
{
    private static readonly string?[] Known = new string?[4096], KnownNegative = new string?[4096];

    public static string Text(int number) => Find(Known, number, "");

    public static string Negative(int number) => Find(KnownNegative, number, "-");

    private static string Find(string?[] known, int number, string sign) => (uint)number < known.Length
        ? known[number] ??= sign + number.ToString(CultureInfo.InvariantCulture)
        : sign + number.ToString(CultureInfo.InvariantCulture);
}
