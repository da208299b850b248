using Yearlight.Data.Fighters;
using Yearlight.Input;

namespace Yearlight.Fighters.Actions;

public sealed partial class FighterMainActionCtrl
{
    private static readonly Fix64 SteerDamping = new(0.1f);

    public void renderMove(IInput input)
    {
        if (!_action.allowMove)
        {
            renderFace(input);
            return;
        }
        int direction = input.moveLeft() ? -1 : input.moveRight() ? 1 : 0;
        if (direction != 0) Walk(direction);
        else if (_fighter.state.isMoving)
        {
            _moveCtrl?.stopMove(true, true);
            _fighter.idle();
        }
    }

    public void renderFace(IInput input)
    {
        if (!_action.allowFace) return;
        if (input.moveLeft()) _fighter.SetDir(Fix64.M1);
        else if (input.moveRight()) _fighter.SetDir(Fix64.One);
    }

    /// <summary>Steering in the air: of two opposite keys the later one wins.</summary>
    public void renderAirMove(IInput input)
    {
        if (!_action.allowAirMove || _moveCtrl == null) return;
        if (_action.allowAirMoveLR)
        {
            Fix64Vector2 speed = OrWalkingSpeed(_fighter.state.airMoveLRSpeed);
            if (input.moveLeft()) _moveCtrl.moveX(-speed.X, speed.X * SteerDamping);
            if (input.moveRight()) _moveCtrl.moveX(speed.Y, speed.Y * SteerDamping);
        }
        if (_action.allowAirMoveUpDown)
        {
            Fix64Vector2 speed = OrWalkingSpeed(_fighter.state.airMoveUDSpeed);
            if (input.moveUp()) _moveCtrl.moveY(speed.X, speed.X * SteerDamping);
            if (input.moveDown()) _moveCtrl.moveY(-speed.Y, speed.Y * SteerDamping);
        }
    }

    private void Walk(int direction)
    {
        _fighter.state.isMoving = true;
        _fighter.state.actionState = FighterActionState.WALK;
        _moveCtrl?.moveLR(new Fix64(direction), changeDirect: true, getAnimByActionType(FighterActionType.Walk, "walk"));
    }

    private Fix64Vector2 OrWalkingSpeed(Fix64Vector2 set) =>
        new(set.X == Fix64.Zero ? _fighter.speed : set.X, set.Y == Fix64.Zero ? _fighter.speed : set.Y);
}
