using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Updates;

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

    private string? Message => !_kit.Dialogs.IsShowingDialog() ? null
        : _kit.Dialogs.Find<ConfirmDialog>() is { isActive: true } question ? question.param.message : _kit.Dialogs.Find<AlertDialog>()!.param.message;

    public void Dispose() => _kit.Dispose();
}
