using Yearlight.App.Kit;
using Yearlight.App.Kit.Effects;
using Yearlight.App.Kit.Transitions;
using Yearlight.Platform.Assets;
using Yearlight.Platform.Drawing;
using Yearlight.Platform.Ui;

namespace Yearlight.App;

public sealed class TransitionTests : IDisposable
{
    private readonly KitFixture _kit = new();
    private readonly List<string> _done = [];

    [Fact]
    public void A_second_transition_cuts_the_first_one_short_and_the_screen_stays_covered()
    {
        TransUI trans = GlobalUI.I!.transUI;
        Assert.True(trans.transFinished);
        trans.transOut(TransType.DARK, 0.5f, () => _done.Add("first"));
        _kit.Wait(0.2);
        trans.transOut(TransType.V_BOX, 0.5f, () => _done.Add("second"));
        Assert.False(trans.transFinished);
        _kit.Wait(1);
        Assert.Equal(["second"], _done);
        Assert.True(trans.Find<TransTwoBox>()!.ActiveSelf);
        Assert.False(trans.Find<TransAlpha>()!.ActiveSelf);
        trans.HideAll();
        Assert.Empty(trans.FindAll<BaseTransItemUI>());
    }

    [Fact]
    public void A_kind_that_nobody_draws_does_not_leave_its_caller_waiting()
    {
        new TransUI().transOut(TransType.DARK, 1, () => _done.Add("called"));
        Assert.Equal(["called"], _done);
    }

    /// <summary>A fight takes the room of pictures that nobody has asked for lately, and a cover opens it.</summary>
    [Fact]
    public void The_pictures_of_covers_and_dialogs_are_asked_for_in_every_frame()
    {
        PictureStore store = new();
        _kit.Game.Host.Provide<IPictureStore>(store);
        GlobalUI.I!.KeepReady();
        for (int frame = 0; frame < 3; frame++)
        {
            store.Asked.Clear();
            _kit.Game.RunFrames(1);
            Assert.NotEmpty(store.Asked);
        }
    }

    [Theory]
    [InlineData(TransType.DARK, typeof(TransAlpha), false)]
    [InlineData(TransType.V_BOX, typeof(TransTwoBox), false)]
    [InlineData(TransType.V_BOX, typeof(TransTwoBox), true)]
    public void A_screen_waits_for_its_pictures_behind_the_cover_that_then_opens(TransType type, Type cover, bool isOneDamaged)
    {
        TaskCompletionSource pictures = new();
        _kit.Game.Host.Provide<IPictureStore>(new PictureStore { Loading = pictures.Task });
        TransUI trans = GlobalUI.I!.transUI;
        trans.HideAll();
        UiNode screen = Canvas.Show(new UiNode(), 0).Content;
        screen.Add(new Image(UiPainter.White, 0, 0));
        trans.Open(screen, type, 0.2f, () => _done.Add("open"));
        _kit.Wait(1);
        Assert.IsType(cover, Assert.Single(trans.FindAll<BaseTransItemUI>()));
        Assert.Empty(_done);
        if (isOneDamaged) pictures.SetException(new BrokenBundleException("screens", ""));
        else pictures.SetResult();
        _kit.Wait(0.5);
        Assert.Equal(["open"], _done);
        Assert.False(trans.IsCovering);
    }

    [Fact]
    public void Two_shakes_in_a_row_end_where_the_piece_was()
    {
        UiNode piece = new() { Position = new(10, 20) };
        UIEffectUtil.Shake(piece, 5, 0);
        _kit.Wait(0.1);
        UIEffectUtil.Shake(piece, 5, 0);
        _kit.Wait(0.5);
        Assert.Equal(new(10, 20), piece.Position);
    }

    public void Dispose() => _kit.Dispose();

    private sealed class PictureStore : IPictureStore
    {
        public List<Picture> Asked { get; } = [];

        public Task Loading { get; init; } = Task.CompletedTask;

        public Task Load(Picture picture)
        {
            Asked.Add(picture);
            return Loading;
        }
    }
}
