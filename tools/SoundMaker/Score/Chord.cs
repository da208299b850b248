namespace Yearlight.SoundMaker.Score;

public sealed class Chord
{
    public required string Name { get; init; }
    public int Root { get; init; }
    public int Bass { get; init; }
    public required int[] Tones { get; init; }

    private static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7], ["m"] = [0, 3, 7], ["5"] = [0, 7], ["7"] = [0, 4, 7, 10], ["m7"] = [0, 3, 7, 10], ["maj7"] = [0, 4, 7, 11],
        ["sus2"] = [0, 2, 7], ["sus4"] = [0, 5, 7], ["7sus4"] = [0, 5, 7, 10], ["dim"] = [0, 3, 6], ["dim7"] = [0, 3, 6, 9], ["m7b5"] = [0, 3, 6, 10],
        ["aug"] = [0, 4, 8], ["add9"] = [0, 4, 7, 14], ["madd9"] = [0, 3, 7, 14], ["m9"] = [0, 3, 7, 10, 14], ["maj9"] = [0, 4, 7, 11, 14], ["9"] = [0, 4, 7, 10, 14],
        ["6"] = [0, 4, 7, 9], ["m6"] = [0, 3, 7, 9], ["mmaj7"] = [0, 3, 7, 11], ["7b9"] = [0, 4, 7, 10, 13],
    };

    public static Chord Read(string text)
    {
        string[] parts = text.Split('/');
        var (root, read) = Theory.Class(parts[0]);
        if (!Kinds.TryGetValue(parts[0][read..], out int[]? tones)) throw new FormatException($"unknown chord '{text}'");
        return new Chord { Name = text, Root = root, Bass = parts.Length > 1 ? Theory.Class(parts[1]).Class : root, Tones = tones };
    }

    public bool Contains(int pitch) => Tones.Any(t => (Root + t) % 12 == (pitch % 12 + 12) % 12) || (pitch % 12 + 12) % 12 == Bass;

    /// <summary>Semitones above the chord's root for a step of the scale built on it; 3, 5 and 7 follow the chord.</summary>
    public int Degree(int degree, int[] scale)
    {
        int octave = (degree - 1) / 7, step = (degree - 1) % 7;
        int? own = step switch
        {
            0 => 0,
            2 => Tones.Where(t => t is >= 2 and <= 5).Select(t => (int?)t).FirstOrDefault() ?? 7,
            4 => Tones.Where(t => t is >= 6 and <= 8).Select(t => (int?)t).FirstOrDefault(),
            6 => Tones.Where(t => t is >= 9 and <= 11).Select(t => (int?)t).FirstOrDefault(),
            _ => null,
        };
        if (own == null)
        {
            int[] above = [.. scale.Select(s => ((s - Root) % 12 + 12) % 12).Append(0).Distinct().Order()];
            own = above.Length > step ? above[step] : step * 2;
            // A passing note a semitone above a chord tone would rub: take the chord tone above it instead.
            if (Tones.Any(t => t % 12 == own - 1)) own = Tones.Select(t => t % 12).Append(12).Where(t => t > own).Min();
        }
        return own.Value + 12 * octave;
    }

    /// <summary>The closest way to play this chord after the one before: every voice moves as little as it can.</summary>
    public int[] Voiced(int[]? before, int voices, int low, int high)
    {
        var candidates = Enumerable.Range(low, high - low + 1).Where(p => Tones.Any(t => (Root + t) % 12 == p % 12)).ToArray();
        voices = Math.Min(voices, candidates.Length);
        if (before?.Length != voices) before = null;
        int third = Tones.Length > 1 ? (Root + Tones[1]) % 12 : Root, top = (Root + Tones[^1]) % 12;
        int[]? best = null;
        double least = double.MaxValue;
        void Try(int[] chosen, int from)
        {
            if (chosen.Length == voices)
            {
                double cost = 0;
                int classes = chosen.Select(p => p % 12).Distinct().Count();
                cost += 6 * (Math.Min(voices, Tones.Length) - classes);
                if (!chosen.Any(p => p % 12 == third)) cost += 12;
                if (Tones.Length > 3 && !chosen.Any(p => p % 12 == top)) cost += 6;
                if (chosen.Count(p => p % 12 == third) > 1) cost += 4;
                for (int i = 1; i < chosen.Length; i++)
                {
                    int gap = chosen[i] - chosen[i - 1];
                    if (gap < 3) cost += 3;
                    if (gap > 9) cost += gap - 9;
                    if (chosen[i - 1] < 52 && gap < 7) cost += 5;
                }
                if (before != null)
                    for (int i = 0; i < voices; i++)
                    {
                        int move = Math.Abs(chosen[i] - before[i]);
                        cost += move + (move > 4 ? move - 4 : 0);
                    }
                cost += Math.Abs(chosen.Average() - (low + high) / 2.0) * 0.6;
                if (cost < least) { least = cost; best = chosen; }
                return;
            }
            for (int i = from; i < candidates.Length; i++) Try([.. chosen, candidates[i]], i + 1);
        }
        Try([], 0);
        return best ?? throw new InvalidOperationException($"chord {Name} does not fit between {low} and {high}");
    }
}
