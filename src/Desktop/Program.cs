using Yearlight.Desktop;
using Yearlight.Desktop.Lifetime;
using Yearlight.Platform;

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

TerminalLog.Open(showAll: options.Others.Contains("--console"));
try
{
    using var host = new GameHost();
    using var game = new DesktopGame(host, options, DesktopParts.Start);
    using var signals = new EndSignals(() => host.MainThread.Post(game.Exit));
    game.Run();
    return 0;
}
catch (Exception failure)
{
    CrashReport.Tell(failure, isWatched: !options.EndsByItself);
    return 1;
}
