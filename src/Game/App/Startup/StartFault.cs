using Yearlight.App.Kit.Dialogs;
using Yearlight.Ui.Debugging;

namespace Yearlight.App.Startup;

/// <summary>Something without which the game cannot begin. Its message is for the player and says what to do.</summary>
public sealed class StartFault(string message, Exception? cause = null) : Exception(message, cause)
{
    private static string Remedy =>
        Environment.GetEnvironmentVariable(ContentFolder.Variable) is { Length: > 0 } named ? $"请检查 {ContentFolder.Variable} 指定的文件夹：{named}"
        : ContentFolder.IsBuiltHere ? "请重新运行 ./play，缺损的内容会自动补齐。" : "请重新安装游戏。";

    /// <summary>The built content is missing, damaged, or of another version of the game.</summary>
    public static StartFault OfContent(Exception? cause = null) => new("游戏内容缺失、损坏或版本不符。\n" + Remedy, cause);

    /// <summary>What the player reads about a failure that ends the game.</summary>
    public static string Sentence(Exception failure) => failure switch
    {
        StartFault => failure.Message,
        BrokenBundleException or InvalidDataException => OfContent().Message,
        _ => "游戏出错，无法继续：" + failure.Message,
    };

    /// <summary>Waits for the start of the game. If it fails, the player reads why, and the game ends with that message.</summary>
    public static async Task Watch(Task start)
    {
        try
        {
            await start;
        }
        catch (Exception failure)
        {
            GameDebugger.LogError($"Starting the game: {failure}");
            DialogManager.I?.Alert("无法开始游戏", Sentence(failure), static () => GameHost.I.Find<IWindow>()?.Close());
        }
    }
}
