using Yearlight.Battle;
using Yearlight.Battle.Clips;
using Yearlight.Battle.Effects;
using Yearlight.Battle.Scenes;
using Yearlight.Data.Fighters;
using Yearlight.Fighters.Actions;
using Yearlight.Input;

namespace Yearlight.Fighters.Special;

/// <summary>The transformation: the fighter gives its place to another one.</summary>
public sealed partial class FighterSpecialActionCtrl
{
    private static readonly Fix64 ZelTorCost = new(300), LatestCancel = new(0.2f);

    private FighterActionType _toldNoForm = FighterActionType.None;

    private void renderZeltor(IInput input)
    {
        if (State.isInAir || State.actionState is not (FighterActionState.NORNAL or FighterActionState.ATTACK_1
            or FighterActionState.SKILL_1 or FighterActionState.SKILL_2 or FighterActionState.DEFENCE_ING)) return;
        FighterAssetParam? forms = _fighter.param;
        _ = (input.zeltor() && doZeltor(FighterActionType.ZelTor, "ZT", forms?.zelTor))
            || (input.zeltorW() && doZeltor(FighterActionType.ZelTorW, "ZT_W", forms?.zelTorW))
            || (input.zeltorS() && doZeltor(FighterActionType.ZelTorS, "ZT_S", forms?.zelTorS));
    }

    private bool doZeltor(FighterActionType type, string clip, FighterAssetParam? target)
    {
        if (target == null)
        {
            if (_toldNoForm != type) Log.Warning($"Asset中未定义对应的变身人物 {type}");      // a held key asks in every frame
            _toldNoForm = type;
            return false;
        }
        bool isFree = State.actionState is FighterActionState.NORNAL or FighterActionState.DEFENCE_ING;
        if (!allowDoAction(clip) || (!isFree && _gmc!.getCurRenderTime() > LatestCancel) || Run.qi < ZelTorCost) return false;
        Run.LoseQi(ZelTorCost);
        FightPictures.LoadForm(target, GameFactory.Wears2P(_fighter));
        DoActionParamVO request = Breaking(clip);
        request.Action.onPlayFinish = TurnInto(target);
        request.FighterActionState = FighterActionState.ZEL_TOR_ING;
        _fighter.Actions.doAction(request, ResetAllStatusOption.KeepStatusAction);
        return true;
    }

    private PlayParamEvent TurnInto(FighterAssetParam target) => () => onZelTorFinish(target);

    /// <summary>The new fighter enters while the world still stands, keeping the old one's identity.</summary>
    private void onZelTorFinish(FighterAssetParam target)
    {
        if (GameCtrl.I?.switchFighter(_fighter, target, true) is not { } successor) return;
        EffectCtrl.I?.continueVeltor(_fighter, successor);
        _fighter.Successor = successor;
        successor.BaseData = _fighter.BaseData;
        successor.Movement.setApplyG(false);
        DoActionParamVO request = Breaking("intro");
        request.FighterActionState = FighterActionState.ZEL_TOR_ING;
        request.Action.onPlayFinish = static () => EffectCtrl.I?.endVaitor();
        successor.Actions.doAction(request, ResetAllStatusOption.KeepStatusAction);
    }
}
