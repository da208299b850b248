using System.Diagnostics;

namespace Yearlight.Benchmarks.Proof;

/// <summary>The game in a process of its own, which plays drawn fights.</summary>
/// <param name="Options">As the benchmark "fight" takes them.</param>
/// <param name="Language">Of the machine, as in "de_DE".</param>
internal sealed record Machine(string Options, string Language)
{
    /// <summary>All that decided the fights, in one number. It fails when the game met an error.</summary>
    public async Task<string> Fight(params string[] more)
    {
        string program = Path.Combine(AppContext.BaseDirectory, "Yearlight.Benchmarks");
        ProcessStartInfo start = new("dotnet",
            ["exec", "--runtimeconfig", program + ".runtimeconfig.json", program + ".dll", "fight", .. Options.Split(' '), .. more])
        {
            RedirectStandardError = true, RedirectStandardOutput = true, Environment = { ["LANG"] = Language + ".UTF-8" },
        };
        using Process process = Process.Start(start)!;
        Task<string> errors = process.StandardError.ReadToEndAsync();
        string text = await process.StandardOutput.ReadToEndAsync();
        Assert.Equal("", await errors);
        return text.Trim().Split("  ")[0];
    }

    /// <summary>Lets both fight again and names the first frame and value in which they differ.</summary>
    public async Task<string> FirstDifference(Machine other)
    {
        string mine = Path.GetTempFileName(), others = Path.GetTempFileName();
        try
        {
            await Task.WhenAll(Fight("--trace", mine), other.Fight("--trace", others));
            (string Here, string There) difference = File.ReadLines(mine).Zip(File.ReadLines(others)).FirstOrDefault(pair => pair.First != pair.Second);
            return $"{Options}: {difference.Here}\n{other.Options}: {difference.There}";
        }
        finally
        {
            File.Delete(mine);
            File.Delete(others);
        }
    }
}
