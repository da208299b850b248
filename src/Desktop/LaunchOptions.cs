using System.Globalization;
using Yearlight.Desktop.Window;

namespace Yearlight.Desktop;

/// <summary>What the command line asks for.</summary>
public sealed record LaunchOptions
{
    public const string Help = """
        --window WxH            inner size of the window
        --full-screen           fills the screen
        --shot FILE --after S   saves a picture of the window after so many seconds; the last one ends the program
        --film FOLDER KEYS S    plays written keys ("D 0-0.8 J 1-3") and saves every third picture of so many seconds
                                with - for KEYS it stands still until the terminal writes seconds and keys, again and again
        --fight A,B,STAGE,MODE,LEVEL
                                starts a fight at once, of which nothing is saved; what is left out is the usual
        --watch                 lets the computer play for player 1 too, as well as it can
        --boxes                 shows where fighters hit and can be hit
        --debug FILE            starts the fight that a file describes: { "P1Fighter": "tavo", "Map": "harps", "AILevel": "HARD" }
        --console               F12 shows the log, and the terminal all of it, not only errors
        --online-log            with --console: each message of online play; its fights show keys' delay and places
        --local-only            online play offers the local network only, no servers
        --no-update             does not ask the player's server for newer versions
        --effects, --touch      over a fight: plays the effects of hits; names what the touch pad reads
        --ads                   opens the page that tries the advertisements
        --look STAGE            shows a stage with two fighters, for looking at the drawing
        --effect NAME           lays a screen effect over that
        """;

    private static readonly string[] Known = ["--help", .. Help.Split([' ', ',', '\n'])];

    /// <summary>None: as the player has set it.</summary>
    public (int Width, int Height)? Size { get; private set; }

    public bool FullScreen { get; private set; }

    /// <summary>Written keys instead of a player.</summary>
    public IFilm? Film { get; internal set; }

    /// <summary>The stage to look at.</summary>
    public string? Look { get; private set; }

    /// <summary>The screen effect to look at.</summary>
    public string? Effect { get; private set; }

    /// <summary>Words that the window does not know: the game's own switches.</summary>
    public IReadOnlyList<string> Others { get; private set; } = [];

    public IReadOnlyList<(string File, double After)> Shots { get; private set; } = [];

    /// <summary>A fight out of nothing: it knows neither the player's settings nor his progress, so it must not save over them.</summary>
    public bool IsTrial => Others.Contains("--fight") || Others.Contains("--debug");

    /// <summary>Nobody has to sit at the screen: the program makes its pictures and leaves.</summary>
    public bool EndsByItself => Shots.Count > 0 || Film != null;

    /// <summary>Reads the arguments; the error says what is wrong with them.</summary>
    public static LaunchOptions Parse(IReadOnlyList<string> arguments)
    {
        var options = new LaunchOptions();
        List<(string File, double After)> shots = [];
        List<string> others = [];
        for (int i = 0; i < arguments.Count; i++)
        {
            string Next() => ++i < arguments.Count ? arguments[i] : throw new FormatException($"{arguments[i - 1]} needs a value.");
            switch (arguments[i])
            {
                case "--window": options.Size = ParseSize(Next()); break;
                case "--full-screen": options.FullScreen = true; break;
                case "--look": options.Look = Next(); break;
                case "--effect": options.Effect = Next(); break;
                case "--film": options.Film = new Film(Next(), Next(), ParseSeconds(Next()), every: 3); break;
                case "--shot": shots.Add((Next(), 1)); break;
                case "--after" when shots.Count > 0: shots[^1] = shots[^1] with { After = ParseSeconds(Next()) }; break;
                case "--after": throw new FormatException("--after stands behind the --shot that it is for.");
                case ['-', ..] unknown when !Known.Contains(unknown): throw new FormatException($"There is no switch {unknown}.");
                default: others.Add(arguments[i]); break;
            }
        }
        options.Shots = [.. shots.OrderBy(shot => shot.After)];
        options.Others = others;
        return options;
    }

    private static (int, int) ParseSize(string text)
    {
        string[] parts = text.Split('x');
        if (parts.Length == 2 && int.TryParse(parts[0], CultureInfo.InvariantCulture, out int width) && width > 0
            && int.TryParse(parts[1], CultureInfo.InvariantCulture, out int height) && height > 0) return (width, height);
        throw new FormatException($"\"{text}\" is no window size: write it as 1280x720.");
    }

    internal static double ParseSeconds(string text) => double.TryParse(text, CultureInfo.InvariantCulture, out double seconds) && seconds >= 0
        ? seconds : throw new FormatException($"\"{text}\" is no number of seconds.");
}
