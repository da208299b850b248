using Yearlight.Platform.BehaviourTrees;
using static Yearlight.Input.Computer.AIInput;

namespace Yearlight.Input.Computer.Tasks;

/// <summary>
/// Presses a key and a direction for a while, and answers whether the fighter began something new.
/// What it pressed stays held until a later task releases it.
/// </summary>
public sealed class FighterStateAction : BaseFighterAction
{
    private const float ShortestHold = 0.01f;

    private static readonly InputType[] Released = [.. Enum.GetValues<InputType>().Where(static type => type is >= InputType.MOVE_LEFT and <= InputType.GHOST_UP)];

    private float _left;
    private long _doingBefore;

    public enum Direction
    {
        UNSET = 0,
        LEFT = 1,
        RIGHT = 2,
    }

    public Direction direct { get; set; }
    public InputType actionState { get; set; }
    public bool returnFailure { get; set; }

    /// <summary>Seconds. A logic frame must fall into it, or the fighter never sees the key.</summary>
    public float holdTime { get; set; }

    /// <summary>Releases all keys first, but for those of an assist, a fast stand, a hurt break and the ghost step down.</summary>
    public bool resetInput { get; set; } = true;

    /// <summary>Succeed only when a new action has begun.</summary>
    public bool checkActionChange { get; set; } = true;

    /// <summary>Release the key once its action has begun; when nobody checks that, after the hold.</summary>
    public bool clearInputAfterAction { get; set; }

    protected override void OnStart()
    {
        _doingBefore = aICtrl.DoingSerial;
        _left = holdTime > 0 ? holdTime : checkActionChange ? ShortestHold : 0;
        if (aICtrl.input is { } input) Press(input);
    }

    protected override TreeStatus OnUpdate()
    {
        if (!IsOver(_left))
        {
            _left -= TickDelta;
            return TreeStatus.Running;
        }
        bool hasActed = !checkActionChange || aICtrl.DoingSerial != _doingBefore;
        if (hasActed && clearInputAfterAction) aICtrl.input?.setInput(actionState, false);
        return hasActed != returnFailure ? TreeStatus.Success : TreeStatus.Failure;
    }

    private void Press(AIInput input)
    {
        if (resetInput) input.setInput(Released, false);
        if (actionState != InputType.NONE) input.setInput(actionState, true);
        if (direct == Direction.LEFT) input.setInput(InputType.MOVE_LEFT, true);
        if (direct == Direction.RIGHT) input.setInput(InputType.MOVE_RIGHT, true);
    }
}
