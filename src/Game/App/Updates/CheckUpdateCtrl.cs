using System.Text.Json;
using Yearlight.App.Kit.Dialogs;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Player.Account.Requests;

namespace Yearlight.App.Updates;

/// <summary>Asks the player's server whether there is another version, and tells him once a run.</summary>
public static class CheckUpdateCtrl
{
    private const string FileName = "gameconf/version.txt";

    /// <summary>Off: nobody is asked.</summary>
    public static bool ENABLE { get; set; } = true;

    /// <summary>The player has been told.</summary>
    public static bool VERSION_SHOWED { get; set; }

    /// <summary>Nothing is sent when the player has set no server.</summary>
    public static async Task Check()
    {
        if (!ENABLE || VERSION_SHOWED || ServiceSettings.Current.Address is not { } server) return;
        string? answer = await WebUtil.HttpGet(new Uri(new Uri(server), FileName).ToString());
        // In a fight the next blow would answer the question: the next menu asks again.
        if (answer is { Length: > 0 } && GameHost.I.Scenes.Active == SceneNames.Menu) Announce(answer);
    }

    /// <param name="answer">The version as JSON; what follows the first "|" is for others.</param>
    public static void Announce(string answer)
    {
        if (VERSION_SHOWED || Read(answer.Split('|')[0])?.Newest is not { IsAnnounced: true } newest || newest.Version == GlobalModel.VersionLabel) return;
        VERSION_SHOWED = true;
        if (newest.IsForced) DialogManager.I?.Alert("需要更新版本才能继续游戏\n" + newest.Notice, OpenPage);
        else DialogManager.I?.Confirm("有新的版本，是否更新？\n" + newest.Notice, OpenPage);

        void OpenPage() => WebUtil.GetUrl(newest.Page ?? "");
    }

    private static CheckUpdateResultDto? Read(string json)
    {
        try
        {
            return JsonSerializer.Deserialize<CheckUpdateResultDto>(json);
        }
        catch (JsonException failure)
        {
            Log.Error("获取更新时出错", failure);
            return null;
        }
    }
}
