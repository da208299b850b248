using Yearlight.Desktop;
using Yearlight.Platform;

Log.Written += static (level, text) => (level == LogLevel.Info ? Console.Out : Console.Error).WriteLine(text);
try
{
    LaunchOptions options = LaunchOptions.Parse(args);
    if (options.Others.Contains("--help"))
    {
        Console.WriteLine(LaunchOptions.Help);
        return 0;
    }
    using var host = new GameHost();
    using var game = new DesktopGame(host, options, DesktopParts.Start);
    game.Run();
    return 0;
}
catch (FormatException failure)
{
    Console.Error.WriteLine($"{failure.Message}\n{LaunchOptions.Help}");
    return 2;
}
