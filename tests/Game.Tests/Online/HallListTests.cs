using Yearlight.App;
using Yearlight.Engine.Models;
using Yearlight.Online.Hall;
using Yearlight.Online.Protocol.Records;
using Yearlight.Online.Rooms;
using Yearlight.Platform.Ui;
using Yearlight.Ui.Online;

namespace Yearlight.Online;

public sealed class HallListTests : IDisposable
{
    private readonly SelectionFixture _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_search_narrows_the_rooms_by_all_that_is_asked_for()
    {
        List<WANRoomDto> rooms =
        [
            new() { roomName = "来打三局", gameMode = StatusGameMode.TEAM, playerCount = 2 },
            new() { roomName = "慢慢练", gameMode = StatusGameMode.SINGLE, playerCount = 1, roomPass = "*" },
            new() { gameMode = StatusGameMode.SINGLE, playerCount = 1 },
        ];
        var search = new HostSearcher(new FocusPlane());
        int changes = 0;
        search.OnSearch += () => changes++;
        Assert.Equal(rooms, search.filter(rooms));

        List<RowBtn> rows = search.FindAll<RowBtn>();
        rows[0].CallSelect();
        Assert.Equal(rooms[1..], search.filter(rooms));
        rows[1].CallSelect();
        Assert.Equal([rooms[2]], search.filter(rooms));
        search.OnResetClick();
        rows[2].CallSelect();
        Assert.Equal([rooms[0]], search.filter(rooms));
        search.OnResetClick();
        search.Find<TextField>()!.Content = "慢";
        Assert.Equal([rooms[1]], search.filter(rooms));
        Assert.Equal(7, changes);
    }

    [Fact]
    public void A_choice_is_filled_up_with_others_and_a_complete_one_stays()
    {
        RoomSelectDto two = OLRoomUtils.fillSelect(new RoomSelectDto { fighterSelect = ["nobody", "f3", ""], fzSelect = "nobody" }, 3);
        Assert.Equal(("f3", 3), (two.fighterSelect[0], two.fighterSelect.Distinct().Count()));
        Assert.All(two.fighterSelect, static id => Assert.True(GlobalModel.I.fighterModel.IsExistFighter(id)));
        Assert.True(two.isSelected(3));
        var whole = new RoomSelectDto { fighterSelect = ["f1"], fzSelect = "a1" };
        Assert.Same(whole, OLRoomUtils.fillSelect(whole, 1));
        Assert.Equal(["f1"], whole.fighterSelect);
    }

    [Theory]
    [InlineData(-1, "")]
    [InlineData(19, "19ms")]
    [InlineData(100, "100ms")]
    public void A_delay_that_nobody_knows_is_not_shown(int delay, string shown)
    {
        var text = new DelayText();
        text.setDelay(delay);
        Assert.Equal(shown, text.Content);
    }
}
