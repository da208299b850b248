namespace Yearlight.Fighters;

/// <summary>Small whole numbers as objects, each made once, for events that a running fight sends.</summary>
internal static class Boxed
{
    private static readonly object[] Small = [.. Enumerable.Range(0, 1024).Select(number => (object)number)];

    public static object Int(int number) => (uint)number < (uint)Small.Length ? Small[number] : number;
}
