using Yearlight.App.Kit;
using Yearlight.App.Results;
using Yearlight.Engine.Run;
using Yearlight.Platform.Ui;
using Yearlight.Player;

namespace Yearlight.App;

public sealed class AllClearTests : IDisposable
{
    private readonly PlayerFixture _fixture = new();

    [Fact]
    public void A_cleared_run_pays_once_also_when_the_game_is_closed_on_its_last_screen()
    {
        GameRunModel.I.fightModeData.missionScore = 50_000;
        Canvas screen = Canvas.Show(new AllPassEndUI(), UiOrder.Screen);
        _fixture.Kit.Wait();
        screen.Owner.Destroy();
        _fixture.Kit.Wait();
        Assert.Equal((500, 1000, 1), (_fixture.Player.ghost, _fixture.Player.exp, _fixture.Saves));
    }

    public void Dispose() => _fixture.Dispose();
}
