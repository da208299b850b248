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

if (!commands.TryGetValue(args.FirstOrDefault() ?? "", out Action<Studio>? run))
{
    Console.WriteLine("SoundMaker music [NAME...] [--solo=PART,PART] | effects [NAME...] | voices [NAME...] | measure | hear [A,B,STAGE [SECONDS]]");
    return args is [] ? 0 : 2;
}

try
{
    run(new Studio());
    return 0;
}
catch (Exception error) when (error is FormatException or IOException or AggregateException)
{
    // Several sounds are made side by side, and may fail for the same reason.
    IEnumerable<Exception> causes = error is AggregateException all ? all.Flatten().InnerExceptions : [error];
    foreach (string text in causes.Select(static cause => cause.Message).Distinct()) Console.Error.WriteLine(text);
    return 1;
}
