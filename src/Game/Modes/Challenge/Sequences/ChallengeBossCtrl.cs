using Yearlight.Battle;
using Yearlight.Battle.Effects;
using Yearlight.Battle.View.Cameras;
using Yearlight.Data.Fighters;
using Yearlight.Fighters;
using Yearlight.Modes.Sequences;

namespace Yearlight.Modes.Challenge.Sequences;

/// <summary>The fight holds its breath while a boss enters, and when it falls.</summary>
public sealed class ChallengeBossCtrl : FightSequence
{
    private FighterMain? _boss;

    /// <summary>One logic frame; true while a scene is on, unlike other sequences.</summary>
    public override bool render() => !base.render();

    public void OBossAdded(FighterMain? boss)
    {
        if (boss == null) return;
        _boss = boss;
        SetNextSteps(focusBoss, bossIntro, waitIntro, syncFocus);
    }

    public void OnBossDefeated(FighterMain? boss)
    {
        if (boss == null) return;
        _boss = boss;
        SetNextSteps(bossKOEffect, syncFocus);
    }

    /// <summary>The run ends: what is left of the scene would come after it.</summary>
    public void Stop() => ClearSteps();

    private bool focusBoss()
    {
        FightScreen.Camera?.focusOne(_boss!.Transform);
        _delay = 0.8f;
        return true;
    }

    private bool bossIntro()
    {
        _boss!.Actions.intro();
        return true;
    }

    private bool waitIntro()
    {
        if (_boss is { Exists: true, state.actionState: FighterActionState.INTRO }) return false;
        _delay = 0.5f;
        return true;
    }

    private bool syncFocus()
    {
        Frame(CameraConfType.Fight);
        GameCtrl.I.syncCameraFocus();
        FightScreen.Camera?.resumeFocus();
        _delay = 0.5f;
        return true;
    }

    private bool bossKOEffect()
    {
        Frame(CameraConfType.End);
        bool heavy = _boss!.Hurt.currentHitVO?.fighterState?.BishaIng() == true;
        ChallengeScreen.Words?.showBossKO(heavy);
        EffectCtrl.I?.fighterDie(_boss, heavy);
        _delay = 4;
        return true;
    }
}
