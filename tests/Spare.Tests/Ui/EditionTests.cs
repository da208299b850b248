using Yearlight.Online;
using Yearlight.Platform.Headless;
using Yearlight.Platform.Objects;
using Yearlight.Platform.Ui;
using Yearlight.Player.Ads.Analytics;
using Yearlight.Spare.Ui.Editions;
using Yearlight.Ui.Credits;

namespace Yearlight.Spare.Ui;

public sealed class EditionTests
{
    [Fact]
    public void A_piece_is_there_only_in_the_editions_that_have_its_feature()
    {
        using HeadlessGame game = new();
        OLManager.IsEnableOLWlan = false;
        bool[] shown = [new UiNode().OnlyWhere().ActiveSelf, new UiNode().OnlyWhere(OLWanDisable: true).ActiveSelf,
            new UiNode().OnlyWhere(ChannelsDisable: AnalyticsService.I.GetChannel()).ActiveSelf];
        OLManager.IsEnableOLWlan = true;
        Assert.Equal([true, false, false], shown);
        Assert.True(new UiNode().OnlyWhere(OLWanDisable: true).ActiveSelf);
    }

    [Fact]
    public void How_to_give_is_shown_in_the_credits_only_when_asked_for()
    {
        using HeadlessGame game = new();
        CreditsUI credits = new();
        Canvas.Show(credits);
        credits.togglePayVisible();
        UiNode picture = new();
        credits.AddPayImgs(picture);
        bool[] shown = [.. Enumerable.Range(0, 3).Select(_ =>
        {
            bool isShown = picture.IsActive;
            credits.togglePayVisible();
            return isShown;
        })];
        Assert.Equal([false, true, false], shown);
    }

    [Fact]
    public void The_interface_is_seen_through_one_camera()
    {
        using HeadlessGame game = new();
        SceneObject[] cameras = [new("phone") { ActiveSelf = false }, new("web"), new("other")];
        game.Host.World.Add(new SceneObject("cameras", new UIMainCamera(cameras[0], cameras[1], cameras[2])));
        game.RunFrames(1);
        Assert.Equal([true, false, false], cameras.Select(static camera => camera.ActiveSelf));
    }
}
