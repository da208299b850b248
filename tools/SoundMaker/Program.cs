using Yearlight.SoundMaker;

string[] names = [.. args.Skip(1).Where(static word => !word.StartsWith("--"))];
string? solo = args.FirstOrDefault(static word => word.StartsWith("--solo="))?["--solo=".Length..];

Dictionary<string, Action<Studio>> commands = new()
{
    ["music"] = studio => studio.RenderMusic(names, solo),
    ["effects"] = studio => studio.RenderEffects(names),
    ["voices"] = studio => studio.RenderVoices(names),
    ["measure"] = static studio => studio.Measure(),
    ["hear"] = studio => studio.Hear(names),
};

if (commands.TryGetValue(args.FirstOrDefault() ?? "", out Action<Studio>? run)) run(new Studio());
else Console.WriteLine("SoundMaker music [NAME...] [--solo=PART,PART] | effects [NAME...] | voices [NAME...] | measure | hear [A,B,STAGE [SECONDS]]");
