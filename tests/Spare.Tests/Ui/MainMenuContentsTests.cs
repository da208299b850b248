using Yearlight.App.FrontEnd;
using Yearlight.Platform.Headless;
using Yearlight.Platform.Ui;

namespace Yearlight.Spare.Ui;

public sealed class MainMenuContentsTests
{
    [Fact]
    public void Buttons_beside_the_screen_come_onto_it_with_a_margin()
    {
        using HeadlessGame game = new();
        MainMenuUI menu = new();
        Assert.True(menu.setActiveContent(menu.ContentSingle));
        MenuBar[] bars = [.. new[] { 20f, 700, 1200 }.Select(x => menu.ContentSingle.Add(new MenuBar(MenuBtnType.UNSET, "").At(x, 0, 300, 64)))];
        float[] moved = [.. new[] { 1, 2, 1, 0 }.Select(i =>
        {
            menu.BringIntoView(bars[i]);
            return menu.ContentSingle.Position.X;
        })];
        Assert.Equal([0, -270, -270, 30], moved);
    }
}
