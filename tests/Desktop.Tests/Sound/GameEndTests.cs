using System.Diagnostics;

namespace Yearlight.Desktop.Sound;

public sealed class GameEndTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("yearlight").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>The real game, on a sound device that exists and is silent, however long the machine takes to start it.</summary>
    [ScreenFact]
    public async Task Closing_the_game_while_its_music_plays_is_no_error()
    {
        string program = Path.Combine(AppContext.BaseDirectory, "Yearlight.Desktop");
        ProcessStartInfo start = new("dotnet",
            ["exec", "--runtimeconfig", program + ".runtimeconfig.json", program + ".dll", "--console", "--window", "320x180"])
        {
            RedirectStandardError = true, RedirectStandardOutput = true,
            Environment = { ["ALSOFT_DRIVERS"] = "null", ["DISPLAY"] = ScreenFactAttribute.Display, ["YEARLIGHT_DATA"] = _folder },
        };
        using Process game = Process.Start(start)!;
        Task<string> errors = game.StandardError.ReadToEndAsync();
        string? line;
        do line = await game.StandardOutput.ReadLineAsync();
        while (line?.StartsWith("BGM ", StringComparison.Ordinal) == false);
        Assert.NotNull(line);
        await Task.Delay(500);                                                     // the first notes are on their way

        using Process end = Process.Start("sh", ["-c", $"kill {game.Id}"]);       // built into every shell; the program is not everywhere
        await game.StandardOutput.ReadToEndAsync();
        await game.WaitForExitAsync();
        Assert.Equal("", await errors);
        Assert.Equal(0, game.ExitCode);
        Assert.False(File.Exists(Path.Combine(_folder, "crash.txt")));
    }
}
