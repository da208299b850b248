namespace Yearlight.Spare.Utils;

/// <summary>Writes the tables of sines and tangents as source text: to compare two machines, or for a program that shall not compute them.</summary>
public static class Fix64Extras
{
    private const int EntriesInLine = 8;

    extension(Fix64)
    {
        public static void GenerateSinLut(string folder) => Write(folder, "Fix64SinLut", Fix64.SinLut);

        public static void GenerateTanLut(string folder) => Write(folder, "Fix64TanLut", Fix64.TanLut);
    }

    private static void Write(string folder, string name, ReadOnlySpan<long> entries)
    {
        using StreamWriter file = new(Path.Combine(folder, name + ".cs")) { NewLine = "\n" };
        file.WriteLine($"internal static class {name}\n{{\n    public static readonly long[] Entries =\n    [");
        for (int i = 0; i < entries.Length; i++)
        {
            file.Write($"0x{entries[i]:X}L, ");
            if ((i + 1) % EntriesInLine == 0 || i == entries.Length - 1) file.WriteLine();
        }

        file.WriteLine("    ];\n}");
    }
}
