using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Updates;
using Yearlight.Engine.Run;
using Yearlight.Platform;
using Yearlight.Platform.Storage;
using Yearlight.Player;
using Yearlight.Player.Account.Requests;

namespace Yearlight.App;

public sealed class UpdateTests : IDisposable
{
    private readonly KitFixture _kit = new();

    public UpdateTests() => CheckUpdateCtrl.VERSION_SHOWED = false;

    [Theory]
    [InlineData("V1.3", true, false, null)]
    [InlineData("V1.2", false, false, null)]
    [InlineData("V1.2", true, false, "有新的版本，是否更新？\nnews")]
    [InlineData("V2", true, true, "需要更新版本才能继续游戏\nnews")]
    public void Another_version_is_told_once(string version, bool announced, bool forced, string? told)
    {
        string answer = $$$"""{"VS":{"V":"{{{version}}}","I":"news","U":"file:///bin/sh","F":{{{forced.ToString().ToLowerInvariant()}}},"E":{{{announced.ToString().ToLowerInvariant()}}}}}|else""";
        CheckUpdateCtrl.Announce(answer);
        CheckUpdateCtrl.Announce(answer);
        _kit.Wait();
        Assert.Equal(told, Message);
        _kit.Dialogs.CloseTopDialog();
        _kit.Wait(1);
        Assert.False(_kit.Dialogs.IsShowingDialog());
    }

    [Theory]
    [InlineData("")]
    [InlineData("<html>")]
    [InlineData("{}")]
    public void What_cannot_be_read_is_passed_over(string answer)
    {
        CheckUpdateCtrl.Announce(answer);
        Assert.False(CheckUpdateCtrl.VERSION_SHOWED);
    }

    [Theory]
    [InlineData(SceneNames.Menu, true)]
    [InlineData(SceneNames.Fight, false)]
    public void An_answer_that_comes_late_disturbs_no_fight(string scene, bool isTold)
    {
        using GameService service = new();
        service.Pages["/gameconf/version.txt"] = ("text/plain", """{"VS":{"V":"V1.2","I":"news","E":true}}""");
        File.WriteAllText(GameHost.I.Get<DataFolder>().File(ServiceSettings.FileName), $$"""{ "server": "{{service.Address}}" }""");
        _kit.Game.Host.Scenes.Register(scene, static () => new EmptyStage());
        _kit.Game.Host.Scenes.Load(scene);
        _kit.Wait();
        for (Task asked = CheckUpdateCtrl.Check(); !asked.IsCompleted; _kit.Wait(0)) Thread.Sleep(1);
        Assert.Equal(isTold, CheckUpdateCtrl.VERSION_SHOWED);
    }

    private string? Message => !_kit.Dialogs.IsShowingDialog() ? null
        : _kit.Dialogs.Find<ConfirmDialog>() is { isActive: true } question ? question.param.message : _kit.Dialogs.Find<AlertDialog>()!.param.message;

    public void Dispose() => _kit.Dispose();
}
