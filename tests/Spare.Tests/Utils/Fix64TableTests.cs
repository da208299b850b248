using System.Globalization;
using System.Text.RegularExpressions;
using Yearlight.Core.Numerics;

namespace Yearlight.Spare.Utils;

public sealed partial class Fix64TableTests
{
    [Fact]
    public void Written_tables_hold_every_entry()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        try
        {
            Fix64.GenerateSinLut(folder);
            Fix64.GenerateTanLut(folder);
            Assert.Equal(Fix64.SinLut, Read(Path.Combine(folder, "Fix64SinLut.cs")));
            Assert.Equal(Fix64.TanLut, Read(Path.Combine(folder, "Fix64TanLut.cs")));
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    private static long[] Read(string path) =>
        [.. Entry().Matches(File.ReadAllText(path)).Select(static entry => long.Parse(entry.Groups[1].Value, NumberStyles.HexNumber, CultureInfo.InvariantCulture))];

    [GeneratedRegex("0x([0-9A-F]+)L, ")]
    private static partial Regex Entry();
}
