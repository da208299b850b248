using Yearlight.App.Kit;
using Yearlight.App.Kit.Effects;
using Yearlight.App.Kit.Transitions;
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
}
