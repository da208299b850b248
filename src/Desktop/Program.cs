using Microsoft.Xna.Framework.Graphics;
using Yearlight.App.Kit;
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

FreedMemory.Return();
TerminalLog.Open(showAll: options.Others.Contains("--console"));
try
{
    using var host = new GameHost();
    using var game = new DesktopGame(host, options, DesktopParts.Start);
    using var signals = new EndSignals(() => host.MainThread.Post(game.Exit));
    game.Run();
    if (game.Mistake == null) return 0;
    Console.Error.WriteLine(game.Mistake);
    return 2;
}
catch (NoSuitableGraphicsDeviceException failure)
{
    CrashReport.Tell(new GameFault("没有找到能用的显卡驱动（OpenGL）。请安装或更新显卡驱动，然后再开始游戏。", failure), isWatched: !options.EndsByItself);
    return 1;
}
catch (Exception failure)
{
    CrashReport.Tell(failure, isWatched: !options.EndsByItself);
    return 1;
}
