using Yearlight.App.Order;
using Yearlight.Engine;
using Yearlight.Engine.Run;
using Yearlight.Platform;
using Yearlight.Platform.Input;
using static Yearlight.Engine.GameConst.GameMode;

namespace Yearlight.App;

public sealed class OrderTests : IDisposable
{
    private readonly SelectionFixture _game = new();

    [Fact]
    public void Against_the_computer_one_player_orders_both_teams_and_the_last_one_follows_by_himself()
    {
        OrderGroupUI[] rows = Open(TEAM_VS_CPU);
        _game.Press(Key.A, Key.J);                      // the left team's row runs to the left
        Assert.False(rows[0].finished);
        _game.Press(Key.J);
        Assert.True(rows[0].finished);
        _game.Press(Key.D, Key.D, Key.J, Key.J);
        Assert.True(rows[1].finished);
        _game.WaitForScene(SceneNames.Fight);
        Assert.Equal(["f1", "f0", "f2"], Order(_game.Fight.playerGroup));
        Assert.Equal(["f5", "f3", "f4"], Order(_game.Fight.enemyGroup));
    }

    [Fact]
    public void Online_teams_go_on_in_the_order_in_which_they_were_picked()
    {
        Open(TEAM_VS_OL);
        _game.WaitForScene(SceneNames.Fight);
        Assert.Equal(["f0", "f1", "f2"], Order(_game.Fight.playerGroup));
    }

    public void Dispose() => _game.Dispose();

    private OrderGroupUI[] Open(GameConst.GameMode mode)
    {
        GameRunModel.I.gameMode = mode;
        _game.Fight.playerGroup.SetSelectFighters(SelectionFixture.Fighters(0, 1, 2), null);
        _game.Fight.enemyGroup.SetSelectFighters(SelectionFixture.Fighters(3, 4, 5), null);
        GameHost.I.Scenes.Load(SceneNames.Order);
        _game.Wait(0.5);
        return [.. SelectionFixture.FindAll<OrderGroupUI>().OrderBy(static row => row.Scale.X < 0)];
    }

    private static List<string> Order(FighterGoupVO side) => side.FighterOrder.ConvertAll(static fighter => fighter.id);
}
