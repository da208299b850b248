using Yearlight.App.Kit.Transitions;
using Yearlight.Battle.View.Cameras;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Run;
using Yearlight.Fighters;
using Yearlight.Fighters.Actions;
using static Yearlight.Modes.GameModeCtrlConst;

namespace Yearlight.Modes.Sequences;

/// <summary>What stands around a round: entrances, words, poses. A player may skip some of it.</summary>
public abstract class RoundSequence(FighterMain? p1, FighterMain? p2) : FightSequence
{
    protected FighterMain? _p1 { get; } = p1;

    protected FighterMain? _p2 { get; } = p2;

    protected SkipStatus _skipStatus { get; set; }

    protected static FightModeData FightData => GameRunModel.I.fightModeData;

    public sealed override bool render()
    {
        if (_skipStatus == SkipStatus.SKIPED) return false;
        if (isSkipEnable() && IsSkipPressed) Skip();
        return _skipStatus != SkipStatus.SKIPED && base.render();
    }

    /// <summary>Only the sequence itself moves the camera: fighters' own moves do not take it.</summary>
    protected virtual bool LocksCamera => false;

    protected virtual bool isSkipEnable() => _skipStatus == SkipStatus.ENABLE;

    /// <summary>The screen has closed over what was skipped.</summary>
    protected virtual void OnSkipCovered() { }

    protected bool enabSkip()
    {
        if (_skipStatus == SkipStatus.DISABLE) _skipStatus = SkipStatus.ENABLE;
        return true;
    }

    protected bool disableSkip()
    {
        _skipStatus = SkipStatus.DISABLE;
        return true;
    }

    /// <summary>The camera goes to one fighter.</summary>
    protected Func<bool> Focus(FighterMain? fighter) => Do(() =>
    {
        if (fighter != null) MoveCamera(camera => camera.focusOne(fighter.Transform));
        _delay = 0.8f;
    });

    protected static Func<bool> Entrance(FighterMain? fighter) => Do(() => Acting(fighter)?.intro());

    protected Func<bool> EntranceHold(FighterMain? fighter) => () =>
    {
        if (fighter is { Exists: true } && fighter.state.actionState == FighterActionState.INTRO) return false;
        _delay = 0.5f;
        return true;
    };

    /// <summary>The camera follows everybody, and the bars come on.</summary>
    protected bool focusAll()
    {
        MoveCamera(static camera => camera.resumeFocus());
        FightScreen.Hud?.showBar(animate: true);
        _delay = 1;
        return true;
    }

    protected void MoveCamera(Action<CameraCtrl> move)
    {
        if (FightScreen.Camera is not { } camera) return;
        if (LocksCamera) camera.lockFocus = false;
        move(camera);
        if (LocksCamera) camera.lockFocus = true;
    }

    protected static FighterMainActionCtrl? Acting(FighterMain? fighter) => fighter?.Actions;

    protected void EachFighter(Action<FighterMain> act)
    {
        if (_p1 != null) act(_p1);
        if (_p2 != null) act(_p2);
    }

    private bool IsSkipPressed => _p1?.inputer is { } first && _p2?.inputer is { } second && (first.Skip() || second.Skip());

    private void Skip()
    {
        _skipStatus = SkipStatus.SKIPED;
        FightScreen.Hud?.wordsCtrl.Clear();
        FightScreen.Trans.transOut(TransType.V_BOX, 0.1f, UnlessGone(OnSkipCovered));
    }
}
