using Yearlight.App.FightHud;
using Yearlight.Engine.Events;
using Yearlight.Engine.Models;
using Yearlight.Platform.Ui;

namespace Yearlight.App;

public sealed class FightDisplayTests : IDisposable
{
    private readonly KitFixture _kit = new();

    /// <summary>The picture in a window of 720 units' height, as far as the player's choice leaves it: everything lies in it, in its size.</summary>
    [Theory]
    [InlineData(2560, "AUTO", 1280, 1)]
    [InlineData(1280, "4:3", 960, 0.75f)]
    [InlineData(1680, "16:9", 1280, 1)]
    public void Chains_of_hits_stand_below_their_own_sides_bars(int window, string ratio, float width, float scale)
    {
        GlobalModel.I.gameSettingModel.screenRatio = ratio;
        UiHost.I.Resize(window, 720);
        FightUICtrl display = new();
        Canvas.Show(display);
        _kit.Wait(0.1);
        List<HitsUI> hits = display.FindAll<HitsUI>();
        Assert.Equal((44 + 115) * scale - width / 2, hits[0].OnCanvas.Translation.X, 1);
        Assert.Equal((1006 + 115) * scale - width / 2, hits[1].OnCanvas.Translation.X, 1);
        Assert.Equal(360 - (196 + 46.5f) * scale, hits[0].OnCanvas.Translation.Y, 1);

        GlobalModel.I.gameSettingModel.screenRatio = "AUTO";
        UIEvent.dispatch(UIEventType.SETTING_UPDATE);
        Assert.Equal(1, display.Scale.X);
    }

    public void Dispose()
    {
        UiHost.I.Resize(1280, 720);
        _kit.Dispose();
    }
}
