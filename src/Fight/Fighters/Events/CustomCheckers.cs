namespace Yearlight.Fighters.Events;

/// <summary>Reads the switches of event data, which may be left open.</summary>
internal static class CustomCheckers
{
    /// <summary>False when the switch is left open; else it says yes or no.</summary>
    public static bool IsSet(this CustomChecker checker, out bool yes)
    {
        yes = checker == CustomChecker.Yes;
        return checker != CustomChecker.Unset;
    }

    /// <summary>Whether the switch asks for exactly this; left open it asks for nothing.</summary>
    public static bool Asks(this CustomChecker checker, bool fact) => checker == (fact ? CustomChecker.Yes : CustomChecker.No);
}
