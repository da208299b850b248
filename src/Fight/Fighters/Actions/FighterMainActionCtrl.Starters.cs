using Yearlight.Data.Events;
using Yearlight.Data.Fighters;

namespace Yearlight.Fighters.Actions;

public sealed partial class FighterMainActionCtrl
{
    private static readonly AllowBeHitType[] Throwable = [AllowBeHitType.ANY, AllowBeHitType.ONLY_CATCH];
    private static readonly Fix64Vector2 ThrowRange = new(1.2f, 0.1f);
    private static readonly Fix64 QiForSkill = Fix64.Ten;

    [NotState] private readonly List<IGameSprite> _nearBodies = new(16);

    public bool doAttack(FighterActionType type, bool breakDoingAction, bool stopMove)
    {
        if (!TryGetAffordable(type, out FighterActionVO entry)) return false;
        DoActionParamVO request = DoActionParamVO.Create(entry.name);
        request.Action.startFrame = entry.frame;
        request.BreakDoingAction = breakDoingAction;
        request.StopMove = stopMove;
        if (!doAction(request)) return false;
        applyCustomLogic(entry);
        return true;
    }

    public bool doSkill(FighterActionType type)
    {
        if (!TryGetAffordable(type, out FighterActionVO entry) || !doAction(DoActionParamVO.Create(entry))) return false;
        if (!applyCustomLogic(entry)) _fighter.runData.AddQi(QiForSkill);
        return true;
    }

    /// <summary>
    /// A super move costs qi and fills the ghost-step gauge, unless its data says otherwise. It is too dear for a thrown enemy: it does
    /// not start before one of them can be struck again.
    /// </summary>
    public bool doBisha(FighterActionType type, int qi, bool isSuper)
    {
        if (!TryGetAffordable(type, out FighterActionVO entry) || _fighter.Targets.AreAllThrown()) return false;
        var cost = new Fix64(qi);
        if (!entry.customLogic.customEnable && _fighter.runData.qi < cost) return false;
        if (!doAction(DoActionParamVO.Create(entry))) return false;
        if (applyCustomLogic(entry)) return true;
        _fighter.runData.LoseQi(cost);
        _fighter.runData.qiGhost += new Fix64(isSuper ? 200 : 100);
        return true;
    }

    /// <summary>Catches the first enemy body close by, if it stands in front and is not being hurt already.</summary>
    public bool doThrow(FighterActionType type)
    {
        if (!TryGetAffordable(type, out FighterActionVO entry)) return false;
        if (_fighter.isAllowBeHit is AllowBeHitType.ONLY_CATCH or AllowBeHitType.NEVER) return false;
        _fighter.Targets.GetNearTargetBodyList(Throwable, ThrowRange, _nearBodies);
        if (_nearBodies is not [var first, ..]) return false;
        if (first is FighterMain main && main.state.Hurting()) return false;
        Fix64 ahead = (first.GetPos().X - _fighter.GetPos().X) * _fighter.GetDir();
        if (ahead < Fix64.Zero || !doAction(DoActionParamVO.Create(entry))) return false;
        // Whom the throw then holds: nobody holds an assist.
        if (_nearBodies.Find(static body => body is FighterMain) is FighterMain gripped) _fighter.Targets.setCurrentTarget(gripped);
        return true;
    }

    /// <summary>Whether the fighter has what the entry needs.</summary>
    public bool checkCustomLogic(FighterActionVO entry)
    {
        DoActionCustom custom = entry.customLogic;
        if (!custom.customEnable) return true;
        FighterRunVO run = _fighter.runData;
        return Has(run.hp, custom.needHp) && Has(run.qi, custom.needQi)
            && Has(run.energy, custom.needEnergy) && Has(run.qiGhost, custom.needGhost);
    }

    /// <summary>Pays the entry's costs and adds its gains; false when it has no rules of its own.</summary>
    public bool applyCustomLogic(FighterActionVO entry)
    {
        DoActionCustom custom = entry.customLogic;
        if (!custom.customEnable) return false;
        FighterRunVO run = _fighter.runData;
        if (custom.costNeeds)
        {
            if (custom.needHp > 0) run.hp -= new Fix64(custom.needHp);
            if (custom.needQi > 0) run.LoseQi(new Fix64(custom.needQi));
            if (custom.needEnergy > 0) run.loseEnergy(new Fix64(custom.needEnergy));
            if (custom.needGhost > 0) run.qiGhost -= new Fix64(custom.needGhost);
        }
        if (custom.addHp > 0) run.hp += new Fix64(custom.addHp);
        if (custom.addQi > 0) run.qi += new Fix64(custom.addQi);
        if (custom.addEnergy > 0) run.energy += new Fix64(custom.addEnergy);
        if (custom.addGhost > 0) run.qiGhost += new Fix64(custom.addGhost);
        return true;
    }

    private static bool Has(Fix64 gauge, int need) => need <= 0 || gauge >= new Fix64(need);

    private bool TryGetAffordable(FighterActionType type, out FighterActionVO entry) =>
        _action.TryGetActiveAction(type, out entry) && checkCustomLogic(entry);
}
