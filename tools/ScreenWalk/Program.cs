using Yearlight.Desktop;
using Yearlight.Platform;
using Yearlight.ScreenWalk;

if (args is [] or ["--help", ..])
{
    Console.WriteLine($"""
        tools/screens.sh FOLDER [PART...]
            goes through every screen and dialog and saves a picture of each in windows of five proportions,
            and all of them small on one sheet. Parts: {string.Join(", ", Walk.Parts.Keys)}; without a name all.
        """);
    return args is [] ? 2 : 0;
}

if (args[1..].FirstOrDefault(static part => !Walk.Parts.ContainsKey(part)) is { } unknown)
{
    Console.Error.WriteLine($"There is no part \"{unknown}\": {string.Join(", ", Walk.Parts.Keys)}.");
    return 2;
}

string folder = Directory.CreateDirectory(args[0]).FullName;
DirectoryInfo player = Directory.CreateTempSubdirectory("yearlight-walk-");       // a first start, whoever plays here
Environment.SetEnvironmentVariable("YEARLIGHT_DATA", player.FullName);
Log.Least = LogLevel.Error;
Log.Written += static (_, text) => Console.Error.WriteLine(text);

Album album = new(folder);
Visitor visitor = new(album);
LaunchOptions options = LaunchOptions.Parse([]);
options.Film = visitor;
Task<int>? walk = null;
using (var host = new GameHost())
using (var game = new DesktopGame(host, options, game =>
{
    DesktopParts.Start(game);
    walk = new Walk(visitor).Go(args[1..]);
}))
    game.Run();
Console.WriteLine(album.Bind());
player.Delete(recursive: true);
return walk?.Result ?? 1;
