using Yearlight.App.FrontEnd;
using Yearlight.App.Kit;
using Yearlight.App.Tutorial;
using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Engine.Events;
using Yearlight.Fighters;
using Yearlight.Modes.Practice;
using Yearlight.Player;

namespace Yearlight.Modes;

public sealed class TutorialTests
{
    private static readonly string[] ClipOfStep = ["walk", "jump", "dash", "K2A", "defense", "ZH1A", "BS", "BS_UP", "THROW2A"];

    [Fact]
    public void Each_step_waits_for_player_1_and_for_its_time_and_the_last_one_is_a_fight()
    {
        TutorialGameCtrl mode = new();
        using MatchFixture match = new(mode, GameConst.GameMode.TUTORIAL);
        match.Play(0.1);
        match.Right.MC!.play("walk", true, null);
        match.Play(0.1);
        Assert.Equal("move", mode.Steps.CurrentStep!.animate);      // only the player's own steps count

        string[] seen = [.. ClipOfStep.Select(clip => Next(() => match.Left.MC!.play(clip, true, null)))];
        Assert.Equal(["jump", "dash", "attack", "defense", "zhao", "bisha", "moreSkills", "throw", "fuzhu"], seen);
        Assert.Equal("ghostStep", Next(() => FighterEvent.dispatch(FighterEventType.FUZHU, match.Left)));
        match.Left.param!.zelTor = match.Right.param;
        Assert.Equal("zeltor", Next(() => match.Left.state.actionState = FighterActionState.GHOST_STEP));
        Assert.False(CanDie(match.Right));
        Assert.Equal("passed", Next(() => match.Left.state.actionState = FighterActionState.ZEL_TOR_ING));
        Assert.True(CanDie(match.Right));
        match.Play(20.1);
        Assert.Null(mode.Steps.CurrentStep);

        string Next(Action deed)
        {
            string before = mode.Steps.CurrentStep!.animate;
            match.Play(0.5);
            deed();
            mode.update();
            match.Left.idle();
            match.Play(1);
            Assert.Equal(before, mode.Steps.CurrentStep!.animate);  // done, yet it can still be read
            for (int frame = 0; frame < 60 && mode.Steps.CurrentStep!.animate == before; frame++) match.Play(0.01);
            return mode.Steps.CurrentStep!.animate;
        }
    }

    [Fact]
    public void Who_transformed_too_early_is_not_asked_for_what_he_cannot_do_again()
    {
        TutorialStepVO step = new("zeltor", FighterActionState.ZEL_TOR_ING);
        using MatchFixture match = new(new TutorialGameCtrl(), GameConst.GameMode.TUTORIAL);
        match.Left.param!.zelTor = match.Right.param;
        Assert.False(step.IsPassedBy(match.Left));
        match.Left.param.zelTor = null;
        Assert.True(step.IsPassedBy(match.Left));
    }

    [Fact]
    public void A_knock_out_leads_to_the_menu_which_pays_once()
    {
        TutorialCtrl.IS_JUST_FINISH = false;
        using (MatchFixture match = new(new TutorialGameCtrl(), GameConst.GameMode.TUTORIAL))
        {
            MatchFixture.Kill(match.Right);
            match.Play(12);
        }
        Assert.True(TutorialCtrl.IS_JUST_FINISH);
        Assert.Equal(UIState.MENU, UISceneCtrler.startUIState);

        using PlayerFixture player = new();
        TutorialCtrl.I.getPassReward();
        TutorialCtrl.I.getPassReward();
        Assert.Equal("恭喜完成教程！", player.Message);
        Assert.Equal((5000, 1, 1), (player.Player.exp, player.Player.tryTicket, player.Saves));
        Assert.False(TutorialCtrl.I.firstTimeDoTutorial());
    }

    private static bool CanDie(FighterMain fighter) => fighter.Hurt.isAllowDie;
}
