using System.Diagnostics;
using Yearlight.SoundMaker;
using Yearlight.SoundMaker.Common;
using Yearlight.SoundMaker.Effects;
using Yearlight.SoundMaker.Score;
using Yearlight.SoundMaker.Tones;

string root = AppContext.BaseDirectory;
while (!Directory.Exists(Path.Combine(root, "content", "sounds"))) root = Path.GetDirectoryName(root) ?? throw new InvalidOperationException("run inside the project");
string data = Path.Combine(root, "content", "sounds"), output = Path.Combine(data, "rendered"), checks = Path.Combine(root, "artifacts", "sound-checks");
Directory.CreateDirectory(checks);
string command = args.Length > 0 ? args[0] : "help";
string[] names = [.. args.Skip(1).Where(a => !a.StartsWith("--"))];
string? Option(string name) => args.FirstOrDefault(a => a.StartsWith($"--{name}="))?.Split('=', 2)[1];

Recipe.ReadClasses(Path.Combine(data, "classes.txt"));

switch (command)
{
    case "music":
        var tones = new ToneBook(Path.Combine(data, "instruments.txt"));
        Directory.CreateDirectory(Path.Combine(output, "music"));
        foreach (string path in Directory.GetFiles(Path.Combine(data, "scores"), "*.txt").Order())
        {
            string name = Path.GetFileNameWithoutExtension(path);
            if (names.Length > 0 && !names.Contains(name)) continue;
            var watch = Stopwatch.StartNew();
            Piece piece = Piece.Read(path);
            Mixer.Result result = new Mixer(piece, tones).Render(Option("solo"));
            if (Option("solo") == null)
            {
                using var report = new StreamWriter(Path.Combine(checks, name + ".notes.txt"));
                var check = new ScoreCheck(piece, result, tones, report);
                check.Run();
                check.Draw(Path.Combine(checks, name + ".notes.png"));
            }
            if (Option("solo") is { } solo) Files.Wave(Path.Combine(checks, $"{name}.{solo}.wav"), result.Audio, mono: false);
            else Files.Ogg(Path.Combine(output, "music", name + ".ogg"), result.Audio, piece.Title, result.LoopStart, result.LoopLength);
            Console.WriteLine($"{name}: {result.Audio.Length / (double)Audio.Rate:0.0} s of music in {watch.Elapsed.TotalSeconds:0.0} s");
        }
        break;
    case "effects":
        Directory.CreateDirectory(Path.Combine(output, "effects"));
        var recipes = Directory.GetFiles(Path.Combine(data, "effects"), "*.txt").Order().SelectMany(Line.Read).Select(l => new Recipe(l)).Where(r => names.Length == 0 || names.Any(r.Name.StartsWith)).ToList();
        var time = Stopwatch.StartNew();
        Parallel.ForEach(recipes.SelectMany(r => Enumerable.Range(0, r.Variants).Select(v => (Recipe: r, Variant: v))), job =>
        {
            string file = job.Recipe.Variants > 1 ? $"{job.Recipe.Name}-{job.Variant + 1}.wav" : job.Recipe.Name + ".wav";
            Files.Wave(Path.Combine(output, "effects", file), job.Recipe.Render(job.Variant), mono: true);
        });
        Console.WriteLine($"{recipes.Sum(r => r.Variants)} effects in {time.Elapsed.TotalSeconds:0.0} s");
        break;
    case "voices":
        Directory.CreateDirectory(Path.Combine(output, "voices"));
        var voices = Line.Read(Path.Combine(data, "voices.txt")).Select(l => new Voice(l)).ToList();
        Parallel.ForEach(voices.SelectMany(v => v.Sayings.Select(s => (Voice: v, Saying: s))), job =>
            Files.Wave(Path.Combine(output, "voices", $"{job.Voice.Name}-{job.Saying.Args[0]}.wav"), job.Voice.Say(job.Saying), mono: true));
        var words = Line.Read(Path.Combine(data, "announcer.txt")).Select(l => new Announcer(l)).ToList();
        Parallel.ForEach(words, w => Files.Wave(Path.Combine(output, "voices", $"announcer-{w.Name}.wav"), w.Say(), mono: true));
        Console.WriteLine($"{voices.Sum(v => v.Sayings.Count)} shouts, {words.Count} words");
        break;
    case "measure":
                var classes = Directory.GetFiles(Path.Combine(data, "effects"), "*.txt").SelectMany(Line.Read).Select(l => new Recipe(l)).ToDictionary(r => r.Name, r => r.Class);
        using (var report = new StreamWriter(Path.Combine(checks, "measure.txt")))
        {
            int bad = Measure.Music(Path.Combine(output, "music"), checks, report)
                + Measure.Effects(Path.Combine(output, "effects"), checks, n => classes.GetValueOrDefault(n) ?? classes[n[..^2]], report)
                + Measure.Effects(Path.Combine(output, "voices"), checks, n => n.Split('-')[0], report);
            Console.WriteLine($"{bad} files out of bounds; see {checks}/measure.txt");
        }
        break;
    default:
        Console.WriteLine("SoundMaker music [NAME...] [--solo=PART,PART] | effects [NAME...] | voices | measure");
        break;
}
