using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Selection;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Platform;
using Yearlight.Platform.Input;
using Yearlight.Platform.Ui;
using Yearlight.Player.Locks;
using Yearlight.Ui.TopBar;
using static Yearlight.Engine.GameConst.GameMode;

namespace Yearlight.App;

public sealed class SelectionTests : IDisposable
{
    private const double AssistsComeIn = 0.7;

    private readonly SelectionFixture _game = new();

    [Fact]
    public void A_pad_alone_leads_from_the_first_face_into_the_fight()
    {
        SelectionFixture game = _game;
        game.Pad.Press("buttonSouth");
        game.Open(SINGLE_VS_CPU);
        game.Pad.Press("dpad/right", "buttonSouth", "buttonSouth");
        game.Wait(AssistsComeIn);
        game.Pad.Press("buttonSouth", "buttonSouth");
        Assert.Empty(SelectionFixture.FindAll<FighterSelectGroup>()[1].getSelectedFighters());
        game.Wait(0.2);
        game.Pad.Press("buttonSouth", "buttonSouth");
        game.Wait(AssistsComeIn);
        game.Pad.Press("dpad/right", "buttonSouth", "buttonSouth", "dpad/right", "buttonSouth");
        game.WaitForScene(SceneNames.Order);
        Assert.Equal(("f1", "a0"), (game.Fight.playerGroup.fighterSelects![0].id, game.Fight.playerGroup.assisterSelect!.id));
        Assert.Equal(("f0", "a1"), (game.Fight.enemyGroup.fighterSelects![0].id, game.Fight.enemyGroup.assisterSelect!.id));
        Assert.Equal("s1", game.Fight.mapSelect!.id);
        game.WaitForScene(SceneNames.Fight);
    }

    [Fact]
    public void Two_players_pick_their_teams_at_the_same_time_and_the_stage_waits_for_both()
    {
        _game.Open(TEAM_VS_2P);
        _game.Pick(Key.Numpad1, times: 3);
        _game.Pick(Key.J);
        _game.Wait(AssistsComeIn);
        _game.Pick(Key.Numpad1);
        Assert.Empty(SelectionFixture.FindAll<MapSelect>());
        _game.Pick(Key.J, times: 2);
        _game.Wait(AssistsComeIn);
        _game.Pick(Key.J);
        _game.Wait(0.1);
        Assert.Single(SelectionFixture.FindAll<MapSelect>());
        Assert.Equal(3, SelectionFixture.FindAll<FighterSelectGroup>()[1].getSelectedFighters().Count);
    }

    [Fact]
    public void A_question_above_the_screen_has_the_keys_to_itself()
    {
        _game.Open(TRAINING);
        _game.Press(Key.Escape);
        _game.Wait(0.3);
        _game.Press(Key.D, Key.A, Key.J);
        Assert.Equal(SceneNames.Selection, _game.Scene);
        _game.Wait(0.3);
        Assert.False(DialogManager.I!.IsShowingDialog());
        FighterSelectGroup side = SelectionFixture.FindAll<FighterSelectGroup>()[0];
        Assert.Equal((0, false), (side.selectUI.getFocusedFaceItem()!.index, side.IsChoosingForm));
    }

    [Fact]
    public void Escape_closes_the_panel_about_a_fighter_before_it_leads_out()
    {
        _game.Open(TRAINING);
        _game.Press(Key.J);
        FighterSelectGroup side = SelectionFixture.FindAll<FighterSelectGroup>()[0];
        Assert.True(side.IsChoosingForm);
        _game.Press(Key.Escape);
        Assert.Equal((false, false), (side.IsChoosingForm, DialogManager.I!.IsShowingDialog()));
        _game.Press(Key.Escape);
        Assert.True(DialogManager.I.IsShowingDialog());
    }

    [Fact]
    public void Whoever_was_just_opened_is_shown_free_in_the_list_and_in_his_panel()
    {
        GameHost.I.Provide<IFighterLocks>(new OneLock());
        _game.Open(TRAINING);
        _game.Press(Key.J);
        FighterSelectGroup side = SelectionFixture.FindAll<FighterSelectGroup>()[0];
        FaceItemUI[] faces = [side.selectUI.getAllFaceItems()[0], side.moreStateUI.Find<FaceItemUI>()!];
        Assert.All(faces, static face => Assert.True(face.getLocked()));
        _game.Press(Key.J);
        Assert.All(faces, static face => Assert.False(face.getLocked()));
    }

    [Theory]
    [InlineData(0, "闯关个人战 1V1")]
    [InlineData(2, "再战第 3 场")]
    public void Who_lost_in_the_middle_of_a_run_reads_that_it_goes_on(int passed, string title)
    {
        _game.Fight.missionIndex = passed;
        _game.Open(SINGLE_ACRADE);
        Assert.Contains(SelectionFixture.Find<GameTopUI>().FindAll<Text>(), text => text.Content == title);
    }

    [Fact]
    public void A_team_spends_its_stars_so_that_every_place_can_be_filled()
    {
        _game.Open(TEAM_VS_CPU);
        FighterSelectGroup side = SelectionFixture.FindAll<FighterSelectGroup>()[0];
        _game.Press(Key.A);                                     // the fifth has five stars
        _game.Pick(Key.J);
        Assert.Equal("f4", side.getSelectedFighters()[0].id);
        Assert.All(side.selectUI.getAllFaceItems().Where(static face => face.getFighterStar() == 5 && !face.getSelected()), static face => Assert.False(face.isAllowSelect()));
        Assert.All(side.selectUI.getAllFaceItems().Where(static face => face.getFighterStar() is > 0 and < 5), static face => Assert.True(face.isAllowSelect()));
    }

    [Fact]
    public void A_form_that_costs_more_stars_than_are_left_cannot_be_taken()
    {
        GlobalModel.I.fighterModel.GetFighterParam("f1").moreStates = [new("angry", "f9")];
        _game.Open(TEAM_VS_CPU);
        FighterSelectGroup side = SelectionFixture.FindAll<FighterSelectGroup>()[0];
        _game.Press(Key.A);
        _game.Pick(Key.J);                                      // five stars of ten: five more would leave nothing for the third
        Assert.Equal("f4", side.getSelectedFighters().Single().id);
        side.selectUI.setFocusIndex(1, scrollIntoView: false);
        _game.Press(Key.J, Key.D, Key.J);
        Assert.Equal((true, 1), (side.IsChoosingForm, side.getSelectedFighters().Count));
        _game.Press(Key.A, Key.J);
        Assert.Equal("f1", side.getSelectedFighters()[1].id);
    }

    [Fact]
    public void A_team_that_has_spent_too_many_stars_can_still_be_filled()
    {
        _game.Open(TEAM_VS_CPU);
        FighterSelectGroup side = SelectionFixture.FindAll<FighterSelectGroup>()[0];
        side.selectUI.setFocusIndex(4, scrollIntoView: false);
        _game.Pick(Key.J);
        side.selectUI.switchSort(FighterSortMode.StarDesc);     // its faces do not show yet who is too dear
        side.selectUI.setFocusIndex(1, scrollIntoView: false);
        _game.Pick(Key.J);
        Assert.Equal(["f4", "f9"], side.getSelectedFighters().Select(static fighter => fighter.id));
        _game.Pick(Key.J);
        Assert.Equal(3, side.getSelectedFighters().Count);
    }

    /// <param name="most">What the next pick may cost: at first, and after each pick.</param>
    [Theory]
    [InlineData(3, 10, new[] { 5, 4, 1 }, new[] { 5, 4, 1, 0 })]
    [InlineData(3, 2, new int[0], new[] { 0 })]          // too little for anybody
    [InlineData(3, 0, new[] { 5, 5 }, new[] { 99, 99, 99 })]
    [InlineData(1, 10, new[] { 5 }, new[] { 99, 99 })]   // a single fighter has no budget
    public void The_next_pick_may_cost_what_the_places_after_it_can_spare(int amount, int limit, int[] picks, int[] most)
    {
        StarLimitHelper budget = new(amount, limit, minStar: 1, maxStar: 5);
        List<int> seen = [budget.GetMaxStarForNext()];
        foreach (int stars in picks)
        {
            Assert.True(budget.RecordSelection(stars));
            seen.Add(budget.GetMaxStarForNext());
        }
        Assert.Equal(most, seen);
    }

    [Theory]
    [InlineData(15, 0, 1, 22)]      // below lies a place where nobody stands: the nearest face
    [InlineData(0, -1, 0, 9)]
    [InlineData(19, 1, 0, 10)]
    [InlineData(3, 0, -1, 3)]
    [InlineData(21, 0, 1, 21)]
    public void The_focus_turns_round_in_a_row_and_stops_at_the_first_and_last_one(int from, int columns, int rows, int to)
    {
        using SelectionFixture game = new(fighters: 23);
        FighterSelectScrollUI list = new(new FaceListLook());
        list.build(new(), 1);
        list.setFocusIndex(from, scrollIntoView: false);
        list.moveFocus(columns, rows);
        Assert.Equal(to, list.getFocusedFaceItem()!.index);
        list.Destroy();
    }

    public void Dispose() => _game.Dispose();

    /// <summary>The first fighter is opened when somebody asks for him, and may be taken the next time.</summary>
    private sealed class OneLock : IFighterLocks
    {
        private bool _isOpen;

        public bool IsFighterLock(string id, FighterSelectConst.FighterType type, bool includeTemp) => id == "f0" && !_isOpen;

        public void TryUnlockFighter(string id, FighterSelectConst.FighterType type, Action<FighterSelectResult> callback)
        {
            _isOpen = true;
            callback(new FighterSelectResult(select: false, unlock: true));
        }
    }
}
