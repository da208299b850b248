using System.Collections.Concurrent;
using System.Text;

namespace Yearlight.SoundMaker.Tones;

/// <summary>Reads the presets of a SoundFont 2 file and works out, for a key and velocity, which samples sound and how.</summary>
public sealed class SoundFont
{
    private readonly record struct Modulator(ushort Source, ushort Target, short Amount, ushort AmountSource);
    private sealed record Zone(short[] Values, bool[] Set, List<Modulator> Modulators);
    private sealed record Bag(Zone? Global, List<Zone> Zones);
    public sealed record Sample(string Name, long Start, int Length, int LoopStart, int LoopEnd, int Rate, int Key, int Correction);

    /// <summary>One sounding sample with its resolved generator values (numbered as in the file format).</summary>
    public sealed record Part(Sample Sample, double[] Values);

    private const int KeyRange = 43, VelocityRange = 44, Instrument = 41, SampleId = 53;
    private readonly string _path;
    private readonly long _data;
    private readonly Dictionary<(int Bank, int Program), Bag> _presets = [];
    private readonly List<Bag> _instruments = [];
    private readonly List<Sample> _samples = [];
    private readonly ConcurrentDictionary<Sample, float[]> _loaded = new();
    private readonly ConcurrentDictionary<(Sample, int), double> _sour = new();

    private static readonly ConcurrentDictionary<string, Lazy<SoundFont>> Open = new();
    public static SoundFont Load(string path) => Open.GetOrAdd(path, p => new Lazy<SoundFont>(() => new SoundFont(p))).Value;

    private SoundFont(string path)
    {
        _path = path;
        using var file = File.OpenRead(path);
        using var r = new BinaryReader(file);
        var chunks = new Dictionary<string, (long At, int Size)>();
        void Walk(long from, long to)
        {
            while (from < to - 8)
            {
                file.Position = from;
                string id = Encoding.ASCII.GetString(r.ReadBytes(4));
                uint size = r.ReadUInt32();
                if (id is "RIFF" or "LIST") Walk(from + 12, from + 8 + size);
                else chunks[id] = (from + 8, (int)size);
                from += 8 + size + (size & 1);
            }
        }
        Walk(0, file.Length);
        _data = chunks["smpl"].At;

        T[] Table<T>(string id, int size, Func<BinaryReader, T> read)
        {
            file.Position = chunks[id].At;
            var rows = new T[chunks[id].Size / size];
            for (int i = 0; i < rows.Length; i++) rows[i] = read(r);
            return rows;
        }
        string Name(BinaryReader b) => Encoding.Latin1.GetString(b.ReadBytes(20)).Split('\0')[0];

        _samples = [.. Table("shdr", 46, b =>
        {
            string name = Name(b);
            uint start = b.ReadUInt32(), end = b.ReadUInt32(), loop = b.ReadUInt32(), loopEnd = b.ReadUInt32();
            int rate = b.ReadInt32();
            byte key = b.ReadByte();
            sbyte correction = b.ReadSByte();
            b.ReadInt32();
            return new Sample(name, start, (int)(end - start), (int)(loop - start), (int)(loopEnd - start), rate, key, correction);
        })];

        List<Bag> Bags(string prefix, int[] starts, int mark)
        {
            var bags = Table(prefix + "bag", 4, b => (Gen: b.ReadUInt16(), Mod: b.ReadUInt16()));
            var generators = Table(prefix + "gen", 4, b => (Kind: b.ReadUInt16(), Value: b.ReadInt16()));
            var modulators = Table(prefix + "mod", 10, b =>
            {
                var m = new Modulator(b.ReadUInt16(), b.ReadUInt16(), b.ReadInt16(), b.ReadUInt16());
                b.ReadUInt16();
                return m;
            });
            var result = new List<Bag>();
            for (int i = 0; i + 1 < starts.Length; i++)
            {
                Zone? global = null;
                var zones = new List<Zone>();
                for (int z = starts[i]; z < starts[i + 1]; z++)
                {
                    var zone = new Zone(new short[61], new bool[61], [.. modulators[bags[z].Mod..bags[z + 1].Mod]]);
                    foreach (var (kind, value) in generators[bags[z].Gen..bags[z + 1].Gen])
                        if (kind < 61) { zone.Values[kind] = value; zone.Set[kind] = true; }
                    if (zone.Set[mark]) zones.Add(zone);
                    else if (z == starts[i]) global = zone;
                }
                result.Add(new Bag(global, zones));
            }
            return result;
        }

        _instruments = Bags("i", Table("inst", 22, b => { Name(b); return (int)b.ReadUInt16(); }), SampleId);
        var heads = Table("phdr", 38, b =>
        {
            Name(b);
            var head = (Program: (int)b.ReadUInt16(), Bank: (int)b.ReadUInt16(), Bag: (int)b.ReadUInt16());
            b.ReadBytes(12);
            return head;
        });
        var presets = Bags("p", [.. heads.Select(h => h.Bag)], Instrument);
        for (int i = 0; i < presets.Count; i++) _presets[(heads[i].Bank, heads[i].Program)] = presets[i];
    }

    public List<Part> Parts(int bank, int program, int key, int velocity)
    {
        if (!_presets.TryGetValue((bank, program), out Bag? preset)) throw new ArgumentException($"no preset {bank}:{program} in {_path}");
        var parts = new List<Part>();
        foreach (Zone outer in preset.Zones.Where(z => Covers(z, preset.Global, key, velocity)))
        {
            Bag instrument = _instruments[outer.Values[Instrument]];
            foreach (Zone inner in instrument.Zones.Where(z => Covers(z, instrument.Global, key, velocity)))
            {
                var values = new double[61];
                foreach (int delay in new[] { 21, 23, 25, 26, 27, 28, 30, 33, 34, 35, 36, 38 }) values[delay] = -12000;
                values[8] = 13500; values[56] = 100; values[58] = -1; values[46] = values[47] = -1;
                foreach (Zone? zone in new[] { instrument.Global, inner })
                    for (int g = 0; g < 61 && zone != null; g++) if (zone.Set[g]) values[g] = zone.Values[g];
                for (int g = 0; g < 61; g++)
                    if (g is (>= 5 and <= 52 or 56) and not (12 or 41 or 43 or 44 or 45 or 46 or 47 or 50))
                        values[g] += outer.Set[g] ? outer.Values[g] : preset.Global is { } all && all.Set[g] ? all.Values[g] : 0;
                // Attenuation by the file is taken at 0.4, as the hardware that these fonts were made for did.
                values[48] *= 0.4;

                var modulators = new Dictionary<(int, int, int), double> { [(0x0502, 48, 0)] = 960 };
                foreach (Zone? zone in new[] { instrument.Global, inner })
                    foreach (Modulator m in zone?.Modulators ?? []) modulators[(m.Source, m.Target, m.AmountSource)] = m.Amount;
                foreach (Modulator m in outer.Modulators.Concat(preset.Global?.Modulators ?? []))
                    modulators[(m.Source, m.Target, m.AmountSource)] = modulators.GetValueOrDefault((m.Source, m.Target, m.AmountSource)) + m.Amount;
                foreach (var ((source, target, by), amount) in modulators)
                    if (target < 61 && by == 0) values[target] += amount * Curve(source, key, velocity);
                parts.Add(new Part(_samples[inner.Values[SampleId]], values));
            }
        }
        return parts;
    }

    /// <summary>The value of a modulation source that is known when the note starts; moving controllers rest at zero.</summary>
    private static double Curve(int source, int key, int velocity)
    {
        if ((source & 0x80) != 0) return 0;
        double v = (source & 0x7F) switch { 0 => 1, 2 => velocity / 127.0, 3 => key / 127.0, _ => 0 };
        if ((source & 0x7F) == 0) return 1;
        if ((source & 0x100) != 0) v = 1 - v;
        double concave = Math.Min(1, -(400.0 / 960) * Math.Log10(Math.Max(1 - v, 1e-4)));
        double convex = 1 - Math.Min(1, -(400.0 / 960) * Math.Log10(Math.Max(v, 1e-4)));
        double shaped = (source >> 10) switch { 1 => concave, 2 => convex, 3 => v >= 0.5 ? 1 : 0, _ => v };
        return (source & 0x200) != 0 ? shaped * 2 - 1 : shaped;
    }

    private static bool Covers(Zone zone, Zone? global, int key, int velocity) =>
        Within(zone, global, KeyRange, key) && Within(zone, global, VelocityRange, velocity);

    private static bool Within(Zone zone, Zone? global, int range, int value)
    {
        Zone? by = zone.Set[range] ? zone : global is { } g && g.Set[range] ? g : null;
        if (by == null) return true;
        ushort both = (ushort)by.Values[range];
        return value >= (both & 0xFF) && value <= both >> 8;
    }

    public float[] Data(Sample sample) => _loaded.GetOrAdd(sample, s =>
    {
        using var file = File.OpenRead(_path);
        file.Position = _data + s.Start * 2;
        var bytes = new byte[s.Length * 2];
        file.ReadExactly(bytes);
        var data = new float[s.Length];
        for (int i = 0; i < data.Length; i++) data[i] = BitConverter.ToInt16(bytes, i * 2) / 32768f;
        return data;
    });

    /// <summary>
    /// How many cents a recording sounds above the pitch that it is meant to have at its own speed.
    /// Some players were a little off; the row of overtones tells by how much.
    /// </summary>
    public double Sour(Sample sample, double meant) => _sour.GetOrAdd((sample, (int)Math.Round(meant * 100)), _ =>
    {
        float[] data = Data(sample);
        // Judged as it will be heard, with the loop going round.
        int size = 1 << 17, at = Math.Min(sample.Rate / 8, data.Length / 4), round = sample.LoopEnd - sample.LoopStart;
        bool loops = round > 8 && sample.LoopEnd <= data.Length;
        int length = loops ? sample.Rate * 3 / 2 : Math.Min(data.Length - at, sample.Rate * 3 / 2);
        if (length < sample.Rate / 7) return 0;
        var spectrum = new System.Numerics.Complex[size];
        for (int i = 0; i < length; i++, at++)
        {
            if (loops && at >= sample.LoopEnd) at -= round;
            spectrum[i] = data[at] * (0.5 - 0.5 * Math.Cos(2 * Math.PI * i / length));
        }
        Common.Fourier.Run(spectrum, false);
        double f = 440 * Math.Pow(2, (meant - 69) / 12), best = double.MinValue, sum = 0, found = 0;
        for (int cents = -60; cents <= 60; cents += 2)
        {
            double fit = 0;
            for (int h = 1; h <= 4; h++)
            {
                double bin = f * h * Math.Pow(2, cents / 1200.0) * size / sample.Rate;
                if (bin > size / 2 - 4) continue;
                // The width of a few cents around the overtone, so that vibrato counts as its centre.
                double reach = Math.Max(1, bin * 0.004), power = 1e-9;
                for (int k = (int)(bin - reach); k <= bin + reach; k++) power += spectrum[k].Magnitude * spectrum[k].Magnitude;
                fit += Math.Log(power);
            }
            sum += fit / 61;
            if (fit > best) { best = fit; found = cents; }
        }
        return best - sum > 3 && Math.Abs(found) is > 5 and < 36 ? found : 0;
    });
}
