using Yearlight.Desktop;
using Yearlight.Platform;
using Yearlight.Platform.Storage;

LaunchOptions options;
try
{
    options = LaunchOptions.Parse(args);
}
catch (FormatException failure)
{
    Console.Error.WriteLine($"{failure.Message}\n{LaunchOptions.Help}");
    return 2;
}
if (options.Others.Contains("--help"))
{
    Console.WriteLine(LaunchOptions.Help);
    return 0;
}

if (!options.Others.Contains("--console")) Log.Least = LogLevel.Error;
Log.Written += static (level, text) => (level == LogLevel.Error ? Console.Error : Console.Out).WriteLine(text);
try
{
    using var host = new GameHost();
    using var game = new DesktopGame(host, options, DesktopParts.Start);
    game.Run();
    return 0;
}
catch (Exception failure)
{
    string report = DataFolder.OfPlayer().File("crash.txt");
    File.WriteAllText(report, failure.ToString());
    Console.Error.WriteLine($"The game cannot go on: {failure.Message}\nMore about it is in {report}");
    return 1;
}
