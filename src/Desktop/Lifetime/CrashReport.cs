using Yearlight.App.Kit;
using Yearlight.Desktop.Devices;
using Yearlight.Platform.Storage;

namespace Yearlight.Desktop.Lifetime;

/// <summary>The last words of a game that cannot go on: a sentence for the player, and all that is known in a file.</summary>
internal static class CrashReport
{
    /// <param name="isWatched">Somebody sits at the screen. Without a terminal he reads it in a window.</param>
    public static void Tell(Exception failure, bool isWatched)
    {
        string? file = Keep(failure);
        string text = GameFault.Sentence(failure) + (file == null ? "" : "\n详细信息：" + file);
        Console.Error.WriteLine(text);
        if (!isWatched || !Console.IsErrorRedirected || !Console.IsInputRedirected) return;
        // The plain window that Linux offers has Latin letters only.
        Sdl.TryShowMessage("岁灯 YEARLIGHT", OperatingSystem.IsLinux() ? "YEARLIGHT cannot go on. The reason is in\n" + (file ?? "the terminal") : text);
    }

    /// <summary>Beside the player's data, else among the system's temporary files, else nowhere.</summary>
    private static string? Keep(Exception failure)
    {
        foreach (string file in new[] { DataFolder.OfPlayer().File("crash.txt"), Path.Combine(Path.GetTempPath(), "yearlight-crash.txt") })
            try
            {
                File.WriteAllText(file, failure.ToString());
                return file;
            }
            catch (Exception refusal) when (refusal is IOException or UnauthorizedAccessException)
            {
                // The next place may take it.
            }
        return null;
    }
}
