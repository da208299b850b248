using Yearlight.App.Kit.Focus;
using Yearlight.Platform.Ui;

namespace Yearlight.App;

public sealed class FocusTests : IDisposable
{
    private readonly KitFixture _kit = new();

    [Theory]
    [InlineData(-1, true, 1, 2)]        // nothing focused: next is the second button, previous the last one
    [InlineData(-1, false, 1, 0)]
    [InlineData(2, true, 0, 1)]
    [InlineData(2, false, 2, 1)]
    [InlineData(0, true, 1, 2)]
    [InlineData(0, false, 1, 0)]
    public void The_focus_moves_and_turns_round_only_in_a_loop(int from, bool loops, int next, int previous)
    {
        Assert.Equal(next, Moved(list => list.FocusNext()));
        Assert.Equal(previous, Moved(list => list.FocusPrev()));

        int Moved(Action<FocusBtnScroller> move)
        {
            FocusBtnScroller list = new() { loopFocus = loops, defaultSelectIndex = from };
            foreach (int x in (int[])[100, -100, 0]) list.Content.Add(new FocusBtnImg(x.ToString()).Middle(x));
            move(list);
            return list.GetItems().ToList().IndexOf(list.GetCurrentFocuseBtn()!);
        }
    }

    [Fact]
    public void Hidden_buttons_are_passed_over_and_an_empty_list_stays_still()
    {
        FocusBtnScroller list = new();
        list.FocusNext();
        Assert.Null(list.GetCurrentFocuseBtn());

        list = new FocusBtnScroller { defaultSelectIndex = 0 };
        for (int i = 0; i < 3; i++) list.Content.Add(new FocusBtnImg($"{i}", $"{i}").Middle(i));
        list.GetItems()[1].ActiveSelf = false;
        list.FocusNext();
        Assert.Equal("2", list.GetCurrentFocuseBtn()!.GetValue());
    }

    [Fact]
    public void A_locked_button_keeps_the_focus_but_neither_lights_up_nor_answers()
    {
        FocusBtnScroller list = new();
        FocusBtnImg button = list.Content.Add(new FocusBtnImg("1", "1") { Interactable = false });
        int chosen = 0;
        list.onBtnSelect += _ => chosen++;
        list.Focus(0);
        list.SelectFocused();
        Assert.Equal((true, ButtonLook.Off, 0), (button.HasFocus, button.Face.Look, chosen));
        button.Interactable = true;
        list.SelectFocused();
        Assert.Equal((ButtonLook.Focus, 1), (button.Face.Look, chosen));
    }

    [Fact]
    public void A_group_lays_its_buttons_out_and_scrolls_the_focused_one_into_sight()
    {
        FocusBtnGroup group = new(() => new FocusBtnImg().Sized(100, 40)) { gap = 10, padding = new(5, 5), Size = new(200, 40) };
        group.setData([new FocusBtnData("a", "a"), new FocusBtnData("b", "b"), new FocusBtnData("c", "c")]);
        Assert.Equal(330, group.Content.Size.X);
        Assert.Equal([-110f, 0, 110], group.GetItems().Select(btn => btn.Position.X));

        Canvas.Show(group);
        group.Focus("c");
        _kit.Wait();
        Assert.Equal(-60, group.Content.Position.X, 3);     // its right end meets that of the view
        FocusBtnBase old = group.GetCurrentFocuseBtn()!;
        group.setData([new FocusBtnData("d", "d")]);
        Assert.False(old.Exists);
        Assert.Null(group.GetCurrentFocuseBtn());
    }

    public void Dispose() => _kit.Dispose();
}
