using Yearlight.Fighters.Actions;
using Yearlight.Fighters.Clips;
using Yearlight.Fighters.Combat;
using Yearlight.Fighters.Movement;
using Yearlight.Fighters.Targets;

namespace Yearlight.Fighters;

/// <summary>
/// The list of controllers. It is for set-up: nothing may change it while the fighter walks it. The eight that every fighter has
/// are known by name, from its set-up on.
/// </summary>
public abstract partial class BaseFighter
{
    public FighterActionCtrl Actions { get; private set; } = null!;

    public FighterMoveCtrl Movement { get; private set; } = null!;

    public FighterMcCtrl Clips { get; private set; } = null!;

    public FighterTargetCtrl Targets { get; private set; } = null!;

    public FighterBuffCtrl Buffs { get; private set; } = null!;

    public FighterAudioCtrl Sounds { get; private set; } = null!;

    public FighterEffectCtrl Effects { get; private set; } = null!;

    public FighterBehitCtrl Hurt { get; private set; } = null!;

    /// <summary>The first controller of a type, derived ones included.</summary>
    public T? getCtrl<T>() where T : class, IFighterCtrl
    {
        List<IFighterCtrl> ctrls = _ctrls;
        for (int i = 0; i < ctrls.Count; i++)
            if (ctrls[i] is T match) return match;
        return null;
    }

    public void addCtrl(IFighterCtrl ctrl)
    {
        if (_ctrls.Contains(ctrl)) return;
        if (_inited) ctrl.init(this);
        _ctrls.Add(ctrl);
        NameCtrls();
    }

    public void removeCtrl(IFighterCtrl ctrl)
    {
        _ctrls.Remove(ctrl);
        NameCtrls();
        ctrl.onDestroy();
    }

    /// <summary>Puts a controller in the place of the first one of a type; without such a one nothing happens.</summary>
    public void replaceCtrl<T>(IFighterCtrl ctrl) where T : class, IFighterCtrl
    {
        int place = _ctrls.FindIndex(listed => listed is T);
        if (place < 0) return;
        IFighterCtrl old = _ctrls[place];
        _ctrls[place] = ctrl;
        NameCtrls();
        old.onDestroy();
        if (_inited) ctrl.init(this);
    }

    /// <summary>Fills the list, in the order in which a logic frame calls it.</summary>
    protected virtual void initCtrls()
    {
        _ctrls =
        [
            new FighterActionCtrl(), new FighterMoveCtrl(), new FighterMcCtrl(), new FighterTargetCtrl(),
            new FighterBuffCtrl(), new FighterAudioCtrl(), new FighterEffectCtrl(), new FighterBehitCtrl(),
        ];
        NameCtrls();
    }

    private void NameCtrls()
    {
        Actions = getCtrl<FighterActionCtrl>()!;
        Movement = getCtrl<FighterMoveCtrl>()!;
        Clips = getCtrl<FighterMcCtrl>()!;
        Targets = getCtrl<FighterTargetCtrl>()!;
        Buffs = getCtrl<FighterBuffCtrl>()!;
        Sounds = getCtrl<FighterAudioCtrl>()!;
        Effects = getCtrl<FighterEffectCtrl>()!;
        Hurt = getCtrl<FighterBehitCtrl>()!;
    }
}
