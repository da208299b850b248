using System.Diagnostics.CodeAnalysis;
using Yearlight.Fighters.Actions;
using Yearlight.Fighters.Clips;
using Yearlight.Fighters.Combat;
using Yearlight.Fighters.Movement;
using Yearlight.Fighters.Targets;

namespace Yearlight.Fighters;

/// <summary>The list of controllers. It is for set-up: nothing may change it while the fighter walks it.</summary>
public abstract partial class BaseFighter
{
    /// <summary>The first controller of a type, derived ones included.</summary>
    public T? getCtrl<T>() where T : class, IFighterCtrl
    {
        List<IFighterCtrl> ctrls = _ctrls;
        for (int i = 0; i < ctrls.Count; i++)
            if (ctrls[i] is T match) return match;
        return null;
    }

    public bool tryGetCtrl<T>([NotNullWhen(true)] out T? ctrl) where T : class, IFighterCtrl => (ctrl = getCtrl<T>()) != null;

    public void addCtrl(IFighterCtrl ctrl)
    {
        if (_ctrls.Contains(ctrl)) return;
        if (_inited) ctrl.init(this);
        _ctrls.Add(ctrl);
    }

    public void removeCtrl(IFighterCtrl ctrl)
    {
        _ctrls.Remove(ctrl);
        ctrl.onDestroy();
    }

    /// <summary>Puts a controller in the place of the first one of a type; without such a one nothing happens.</summary>
    public void replaceCtrl<T>(IFighterCtrl ctrl) where T : class, IFighterCtrl
    {
        int place = _ctrls.FindIndex(listed => listed is T);
        if (place < 0) return;
        IFighterCtrl old = _ctrls[place];
        _ctrls[place] = ctrl;
        old.onDestroy();
        if (_inited) ctrl.init(this);
    }

    /// <summary>Fills the list, in the order in which a logic frame calls it.</summary>
    protected virtual void initCtrls() => _ctrls =
    [
        new FighterActionCtrl(), new FighterMoveCtrl(), new FighterMcCtrl(), new FighterTargetCtrl(),
        new FighterBuffCtrl(), new FighterAudioCtrl(), new FighterEffectCtrl(), new FighterBehitCtrl(),
    ];
}
