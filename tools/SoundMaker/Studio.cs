using System.Diagnostics;
using Yearlight.SoundMaker.Common;
using Yearlight.SoundMaker.Effects;
using Yearlight.SoundMaker.Score;
using Yearlight.SoundMaker.Tones;

namespace Yearlight.SoundMaker;

/// <summary>Renders the texts of content/sounds into the files beside them, and measures these.</summary>
internal sealed class Studio
{
    private readonly string _sources, _rendered, _checks;
    private readonly Dictionary<string, string> _classes;

    public Studio()
    {
        string root = AppContext.BaseDirectory;
        while (!Directory.Exists(Path.Combine(root, "content", "sounds")))
            root = Path.GetDirectoryName(root) ?? throw new InvalidOperationException("There is no folder content/sounds above this program.");
        _sources = Path.Combine(root, "content", "sounds");
        _rendered = Path.Combine(_sources, "rendered");
        _checks = Path.Combine(root, "artifacts", "sound-checks");
        Directory.CreateDirectory(_checks);
        Recipe.ReadClasses(Path.Combine(_sources, "classes.txt"));
        _classes = Recipes().ToDictionary(static recipe => recipe.Name, static recipe => recipe.Class);
    }

    /// <param name="names">None: every piece.</param>
    /// <param name="solo">Parts to hear alone; they go to the checks, not into the game.</param>
    public void RenderMusic(IReadOnlyCollection<string> names, string? solo)
    {
        ToneBook tones = new(Path.Combine(_sources, "instruments.txt"));
        string folder = Output("music");
        foreach (string path in Texts("scores"))
        {
            string name = Path.GetFileNameWithoutExtension(path);
            if (names.Count > 0 && !names.Contains(name)) continue;
            Stopwatch watch = Stopwatch.StartNew();
            Piece piece = Piece.Read(path);
            Mixer.Result result = new Mixer(piece, tones).Render(solo);
            if (solo != null)
            {
                Files.Wave(Path.Combine(_checks, $"{name}.{solo}.wav"), result.Audio, mono: false);
            }
            else
            {
                CheckNotes(name, piece, result, tones);
                Files.Ogg(Path.Combine(folder, name + ".ogg"), result.Audio, piece.Title, result.LoopStart, result.LoopLength, piece.Gain);
            }
            Console.WriteLine($"{name}: {result.Audio.Length / (double)Audio.Rate:0.0} s of music in {watch.Elapsed.TotalSeconds:0.0} s");
        }
    }

    /// <param name="names">How the wanted ones begin; none: every effect.</param>
    public void RenderEffects(IReadOnlyCollection<string> names)
    {
        string folder = Output("effects");
        List<Recipe> recipes = [.. Recipes().Where(recipe => names.Count == 0 || names.Any(recipe.Name.StartsWith))];
        Stopwatch watch = Stopwatch.StartNew();
        Parallel.ForEach(recipes.SelectMany(recipe => Enumerable.Range(0, recipe.Variants).Select(variant => (recipe, variant))), job =>
        {
            string number = job.recipe.Variants > 1 ? $"-{job.variant + 1}" : "";
            Files.Wave(Path.Combine(folder, job.recipe.Name + number + ".wav"), job.recipe.Render(job.variant), mono: true);
        });
        Console.WriteLine($"{recipes.Sum(recipe => recipe.Variants)} effects in {watch.Elapsed.TotalSeconds:0.0} s");
    }

    /// <param name="names">Of fighters, or "announcer"; none: everybody.</param>
    public void RenderVoices(IReadOnlyCollection<string> names)
    {
        string folder = Output("voices");
        List<Voice> voices = [.. Line.Read(Path.Combine(_sources, "voices.txt")).Select(line => new Voice(line))
            .Where(voice => names.Count == 0 || names.Contains(voice.Name))];
        Parallel.ForEach(voices.SelectMany(voice => voice.Sayings.Select(saying => (voice, saying))), job =>
            Files.Wave(Path.Combine(folder, $"{job.voice.Name}-{job.saying.Args[0]}.wav"), job.voice.Say(job.saying), mono: true));
        List<Line> lines = Line.Read(Path.Combine(_sources, "announcer.txt"));
        List<Announcer> words = names.Count > 0 && !names.Contains("announcer") ? [] : [.. lines.Skip(1).Select(line => new Announcer(line, tone: lines[0]))];
        Parallel.ForEach(words, word => Files.Wave(Path.Combine(folder, $"announcer-{word.Name}.wav"), word.Say(), mono: true));
        Console.WriteLine($"{voices.Sum(voice => voice.Sayings.Count)} shouts, {words.Count} words");
    }

    /// <summary>Judges every finished file and says how many are out of bounds.</summary>
    public void Measure()
    {
        string path = Path.Combine(_checks, "measure.txt");
        using StreamWriter report = new(path);
        int bad = new MusicMeasure(_checks, report).Run(Output("music"))
            + new EffectMeasure(_checks, report, ClassOf).Run(Output("effects"))
            + new EffectMeasure(_checks, report, name => name.Split('-')[0]).Run(Output("voices"));
        Console.WriteLine($"{bad} files out of bounds; see {path}");
    }

    /// <summary>Records a fight between two computers and says how it sounds.</summary>
    /// <param name="words">The fight as the game's switch "--fight" takes it, and for how many seconds.</param>
    public void Hear(IReadOnlyList<string> words)
    {
        Hearing hearing = new(_checks, ClassOf);
        hearing.Record(words.ElementAtOrDefault(0) ?? "raskel,sellum,bells", words.ElementAtOrDefault(1) ?? "60");
    }

    private void CheckNotes(string name, Piece piece, Mixer.Result result, ToneBook tones)
    {
        using StreamWriter report = new(Path.Combine(_checks, name + ".notes.txt"));
        ScoreCheck check = new(piece, result, tones, report);
        check.Run();
        check.Draw(Path.Combine(_checks, name + ".notes.png"));
    }

    /// <summary>The kind of an effect; what no recipe makes is a voice, which goes by its speaker.</summary>
    private string ClassOf(string name) =>
        _classes.GetValueOrDefault(name) ?? _classes.GetValueOrDefault(name[..^2]) ?? name.Split('-')[0];

    private IEnumerable<Recipe> Recipes() => Texts("effects").SelectMany(Line.Read).Select(line => new Recipe(line));

    private IEnumerable<string> Texts(string kind) => Directory.GetFiles(Path.Combine(_sources, kind), "*.txt").Order();

    private string Output(string kind) => Directory.CreateDirectory(Path.Combine(_rendered, kind)).FullName;
}
