using Microsoft.Xna.Framework.Graphics;
using Yearlight.Platform.Headless;
using Yearlight.Platform.Input;
using Yearlight.Platform.Loop;

namespace Yearlight.Desktop.Window;

/// <summary>
/// Plays written keys and saves each picture, 60 for a second of the game, however long the machine takes for them.
/// It is for judging movement. The keys: "D 0-0.8 J 1-3 S+J 4-4.1", each from one second to another.
/// With "-" for keys the game stands still after each stretch until the terminal writes the next: its seconds, then its keys.
/// </summary>
public sealed class Film(string folder, string keys, double seconds, int every) : IFilm
{
    private const double FrameSeconds = 1 / 60.0;

    private readonly bool _asks = keys == "-";
    private List<(Key Key, double From, double To)> _presses = Read(keys);
    private double _seconds = seconds;
    private ScriptedDevices? _devices;
    private int _frame = -1;
    private int _firstFrame;
    private bool _hasEnded;

    public IDevices Devices(Clock clock) => _devices ??= new ScriptedDevices(clock);

    public bool Skips => _frame > 0 && _frame % every != 0 && Time < _seconds;

    /// <summary>Runs as usual until a scene is there, and slowly until that one has its pictures.</summary>
    public double Advance(double real, bool hasScene, bool isLoaded)
    {
        if (_frame < 0 && !isLoaded) return hasScene ? real / 20 : real;
        _frame++;
        if (_asks && (_frame == 0 || Time >= _seconds)) AskForStretch();
        double time = Time;
        foreach ((Key key, double from, double to) in _presses)
        {
            if (Math.Abs(time - from) < FrameSeconds / 2) _devices!.Press(key);
            if (Math.Abs(time - to) < FrameSeconds / 2) _devices!.Release(key);
        }
        return FrameSeconds;
    }

    public bool Take(GraphicsDevice device)
    {
        if (_frame >= 0 && _frame % every == 0) ScreenShots.Save(device, Path.Combine(folder, $"{_frame:0000}.png"));
        return _hasEnded || (!_asks && Time >= _seconds);
    }

    /// <summary>Seconds since the keys began.</summary>
    private double Time => (_frame - _firstFrame) * FrameSeconds;

    private void AskForStretch()
    {
        Console.WriteLine($"picture {_frame}");
        if (Console.ReadLine() is not { } line)
        {
            _hasEnded = true;
            return;
        }
        string[] words = line.Split(' ', 2);
        List<(Key Key, double From, double To)> next;
        double seconds;
        try
        {
            next = Read(words.Length > 1 ? words[1] : "");
            seconds = LaunchOptions.ParseSeconds(words[0]);
        }
        catch (FormatException mistake)
        {
            Console.Error.WriteLine(mistake.Message);
            AskForStretch();
            return;
        }
        foreach ((Key key, _, double to) in _presses)
        {
            if (to >= _seconds && !next.Exists(press => press.Key == key && press.From == 0)) _devices!.Release(key);
        }
        (_seconds, _firstFrame, _presses) = (seconds, _frame, next);
    }

    private static List<(Key, double, double)> Read(string text)
    {
        List<(Key, double, double)> presses = [];
        string[] words = text == "-" ? [] : text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        for (int i = 0; i < words.Length; i += 2)
        {
            if (i + 1 == words.Length || words[i + 1].Split('-') is not [var from, var to])
                throw new FormatException($"When to press {words[i]}? Write it as {words[i]} 0.5-1.");
            (double start, double end) = (LaunchOptions.ParseSeconds(from), LaunchOptions.ParseSeconds(to));
            foreach (string name in words[i].Split('+')) presses.Add((ParseKey(name), start, end));
        }
        return presses;
    }

    private static Key ParseKey(string name) =>
        Enum.TryParse(name, ignoreCase: true, out Key key) ? key : throw new FormatException($"No key is called \"{name}\".");
}
