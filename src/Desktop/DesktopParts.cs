using System.Runtime.InteropServices;
using Yearlight.App.Kit;
using Yearlight.App.Startup;
using Yearlight.Desktop.Devices;
using Yearlight.Desktop.Look;
using Yearlight.Desktop.Sound;
using Yearlight.Desktop.Ui;
using Yearlight.Desktop.Window;
using Yearlight.Platform.Assets;

namespace Yearlight.Desktop;

/// <summary>What the desktop gives to the game, and the scene with which it begins.</summary>
internal static class DesktopParts
{
    /// <summary>In this order: devices before whoever listens to them.</summary>
    private static readonly IDesktopPart[] Parts = [new StoragePart(), new DevicesPart(), new SoundPart(), new InterfacePart(), new IconPart()];

    /// <summary>The runtime takes the first of them that the system has.</summary>
    private static readonly string[] CipherLibraries = ["libssl.so.3", "libssl.so.1.1"];

    public static void Start(DesktopGame game)
    {
        // Saves are sealed with it. The runtime would break off at the first one, in words that help no player.
        if (OperatingSystem.IsLinux() && !CipherLibraries.Any(static name => NativeLibrary.TryLoad(name, out _)))
            throw new GameFault("没有找到 OpenSSL（libssl）。请先安装它（Debian 和 Ubuntu 的软件包叫 libssl3），然后再开始游戏。");
        // Without a screen the window library draws into the void, and the game would play there unseen for ever.
        if (!game.Options.EndsByItself && Sdl.VideoDriver() is "offscreen" or "dummy") throw new GameFault("没有找到显示器，游戏无法显示画面。");
        foreach (IDesktopPart part in Parts) part.Join(game);
        if (game.Options.Look is { } stage)
        {
            string bundles = Path.Combine(ContentFolder.Find() ?? "", "packageAB");
            if (!File.Exists(Path.Combine(bundles, stage + Bundle.Extension)))
            {
                game.Refuse($"No stage is called \"{stage}\".");
                return;
            }
            game.Host.Scenes.Register(LookScene.Name, () => new LookScene(bundles, stage, game.Options.Effect));
            game.Host.Scenes.Load(LookScene.Name);
            return;
        }
        GameStart.Begin(game.Host, game.Options.Others, game.Refuse);
    }
}
