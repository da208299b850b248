namespace Yearlight.Core.Numerics;

/// <summary>The sine of a quarter turn in <see cref="Fix64.LUT_SIZE"/> steps, alike on every machine.</summary>
internal static class SineTable
{
    private const long ExpectedSum = 562948228687200;

    public static readonly long[] Entries = Build();

    private static long[] Build()
    {
        const int last = Fix64.LUT_SIZE - 1;
        var entries = new long[Fix64.LUT_SIZE];
        for (int i = 0; i < last; i++)
            entries[i] = (long)(Math.Sin(i * Math.PI * 0.5 / last) * Fix64.ONE);

        // Maths libraries differ in the last bit of a sine. Only these two entries lie so near a whole number that it would show.
        entries[187000] = 4250458645;
        entries[last] = Fix64.ONE;

        if (entries.Sum() != ExpectedSum) throw new InvalidOperationException("This machine computes sines that would lead to a different fight.");
        return entries;
    }
}
