using Yearlight.Battle.Effects;
using Yearlight.Data.Events;
using Yearlight.Fighters.Actions;
using Yearlight.Fighters.Movement;

namespace Yearlight.Fighters.Events.Processors;

/// <summary>Pushes, brakes, places and turns the fighter, and lets it steer in the air.</summary>
public sealed class MoveEventProcesser : EventProcesser<MoveEventParam>
{
    /// <summary>What one unit of a jump from place to place is worth.</summary>
    private static readonly Fix64 OnceRate = new(0.08f);

    protected override void Process(MoveEventParam param)
    {
        FighterMoveCtrl moveCtrl = baseFighter.Movement;
        moveHandler(moveCtrl, param);
        dashHandler(param);
        airHandler(param);
        if (param.moveToFighterEffect.Enable)
            moveCtrl.MoveToFighterEffect(param.moveToFighterEffectTargets,
                EventParamUtil.ConvertMoveToTargetParam(param.moveToFighterEffect), param.moveToFighterEffectOrder);
        if (param.flipDirect) baseFighter.SetDir(-baseFighter.GetDir());
    }

    private void moveHandler(FighterMoveCtrl moveCtrl, MoveEventParam param)
    {
        if (param.stopMove)
        {
            moveCtrl.stopMove(true, true);
            return;
        }

        Fix64Vector2 move = new(new Fix64(param.move.X) * Facing, new Fix64(param.move.Y));
        if (param.once)
        {
            baseFighter.SetPos(baseFighter.GetPos() + move * OnceRate);
            return;
        }

        if (param.move != Vector2.Zero)
        {
            if (param.movePercent) moveCtrl.move(move.X * baseFighter.speed, move.Y * baseFighter.speed);
            else moveCtrl.move(move, default);
        }

        if (param.damping == Vector2.Zero) return;
        Fix64 rate = param.dampingPercent ? baseFighter.speed : Fix64.One;
        moveCtrl.damping(new Fix64(param.damping.X) * rate, new Fix64(param.damping.Y) * rate);
    }

    private void dashHandler(MoveEventParam param)
    {
        if (baseFighter.getCtrl<FighterMainActionCtrl>() is not { } actions) return;
        if (param.dashStop)
        {
            actions.dashStop(param.dashSpeed);
            EffectCtrl.I?.dashStop(baseFighter);
        }
        else if (param.dash)
        {
            actions.dash(param.dashSpeed);
            EffectCtrl.I?.dash(baseFighter, param.dashSound);
        }
    }

    /// <summary>Steering speeds are the fighter's own times what the event says; left and right follow the general permission.</summary>
    private void airHandler(MoveEventParam param)
    {
        FighterAction action = baseFighter.Actions.action;
        if (param.allowAirMove.IsSet(out bool any)) action.allowAirMove = any;
        if (param.allowAirMoveUpDown.IsSet(out bool upDown)) action.allowAirMoveUpDown = upDown;
        if (param.allowAirMoveLR.IsSet(out bool leftRight)) action.allowAirMoveLR = leftRight;
        if (baseFighter is not FighterMain { param: { } definition }) return;
        if (action.allowAirMove)
            baseFighter.state.airMoveLRSpeed = new Fix64Vector2(param.airMoveLR) * (param.isAirMovePercent ? new Fix64(definition.speed) : Fix64.One);
        if (action.allowAirMoveUpDown)
            baseFighter.state.airMoveUDSpeed = new Fix64Vector2(param.airMoveUD) * (param.isAirMovePercent ? new Fix64(definition.jumpPower) : Fix64.One);
    }
}
