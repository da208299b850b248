namespace Yearlight.App.Kit;

/// <summary>Something without which the game cannot go on. Its message is for the player and says what to do.</summary>
public sealed class GameFault(string message, Exception? cause = null) : Exception(message, cause)
{
    private static string Remedy =>
        Environment.GetEnvironmentVariable(ContentFolder.Variable) is { Length: > 0 } named ? $"请检查 {ContentFolder.Variable} 指定的文件夹：{named}"
        : ContentFolder.IsBuiltHere ? "请重新运行 ./play，缺损的内容会自动补齐。" : "请重新安装游戏。";

    /// <summary>The built content is missing, damaged, or of another version of the game.</summary>
    public static GameFault OfContent(Exception? cause = null) => new("游戏内容缺失、损坏或版本不符。\n" + Remedy, cause);

    /// <summary>What the player reads about those with whom the game cannot go on, though it can without them.</summary>
    public static string Without(IEnumerable<string> names) => $"{string.Join('、', names)}的文件缺失或损坏，暂时不在游戏里。\n" + Remedy;

    /// <summary>What the player reads about a failure that ends the game.</summary>
    public static string Sentence(Exception failure) => failure switch
    {
        GameFault => failure.Message,
        BrokenBundleException or InvalidDataException => OfContent().Message,
        _ => "游戏出错，无法继续：" + failure.Message,
    };
}
