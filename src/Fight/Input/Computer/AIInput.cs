using Yearlight.Battle;
using Yearlight.Data.Effects;
using Yearlight.Data.Events;

namespace Yearlight.Input.Computer;

/// <summary>The keys of the computer's fighter: a flag for each order, held until it is released.</summary>
public sealed class AIInput : IInput
{
    private static readonly InputType[] Orders = BuildOrders();

    /// <summary>What the bits of a hold mask stand for, from W to O.</summary>
    private static readonly InputType[] HeldKeys =
    [
        InputType.JUMP, InputType.JUMP_DOWN, InputType.MOVE_LEFT, InputType.MOVE_RIGHT, InputType.Attack,
        InputType.JUMP, InputType.DASH, InputType.Skill1, InputType.Bisha, InputType.SPECIAL,
    ];

    private readonly bool[] _flags = new bool[Enum.GetValues<InputType>().Length];
    private bool _inputEnabled = true;

    public enum InputType
    {
        NONE = 0,
        MOVE_LEFT = 1,
        MOVE_RIGHT = 2,
        DEFENSE = 3,
        JUMP = 4,
        JUMP_DOWN = 5,
        QUICK_JUMP_DOWN = 6,
        DASH = 7,
        DASH_DOWN = 8,
        Attack = 9,
        Attack_AIR = 10,
        Skill1 = 11,
        Skill2 = 12,
        ZH_Air = 13,
        Zhao1 = 14,
        Zhao2 = 15,
        Zhao3 = 16,
        Bisha = 17,
        BishaUp = 18,
        BishaSuper = 19,
        BishaAir = 20,
        SPECIAL = 21,
        Catch1 = 22,
        Catch2 = 23,
        ZelTor = 24,
        ZelTorW = 25,
        ZelTorS = 26,
        GHOST_DASH = 27,
        GHOST_UP = 28,
        GHOST_DOWN = 29,
        FZ = 30,
        FAST_STAND = 31,
        HURT_BREAK = 32,
    }

    public bool InputEnabled
    {
        get => _inputEnabled && GameCtrl.GLOBAL_CONTROL_ABLE;
        set => _inputEnabled = value;
    }

    /// <summary>Presses or releases. Lost while the fighter may not be steered.</summary>
    public void setInput(InputType t, bool v)
    {
        if (InputEnabled) _flags[(int)t] = v;
    }

    public void setInput(ReadOnlySpan<InputType> ts, bool v)
    {
        foreach (InputType t in ts) setInput(t, v);
    }

    public bool getInput(InputType t) => InputEnabled && _flags[(int)t];

    public bool hasAnyInput() => Array.IndexOf(_flags, true) >= 0;

    public bool Asks(InputQuery query) => query != InputQuery.pause && getInput(Orders[(int)query]);

    public bool IsHold(FighterHoldInputType type)
    {
        for (int key = 0; key < HeldKeys.Length; key++)
            if ((type & Sources.KeyRules.BitOf((FighterKey)key)) != 0 && !getInput(HeldKeys[key])) return false;
        return true;
    }

    public InputKeyState getCurrentKeyState() => default;

    public bool Skip() => false;

    public void Shake(ShakeStrengh strengh) { }

    public void render() { }

    /// <summary>Releases everything, also while the fighter may not be steered.</summary>
    public void LetGo() => Array.Clear(_flags);

    public void Destroy() => LetGo();

    private static InputType[] BuildOrders()
    {
        var orders = new InputType[Enum.GetValues<InputQuery>().Length];
        foreach ((InputQuery query, InputType type) in (ReadOnlySpan<(InputQuery, InputType)>)
        [
            (InputQuery.moveLeft, InputType.MOVE_LEFT), (InputQuery.moveRight, InputType.MOVE_RIGHT),
            (InputQuery.moveUp, InputType.JUMP), (InputQuery.moveDown, InputType.JUMP_DOWN),
            (InputQuery.jump, InputType.JUMP), (InputQuery.jumpDown, InputType.JUMP_DOWN), (InputQuery.quickJumpDown, InputType.QUICK_JUMP_DOWN),
            (InputQuery.attack, InputType.Attack), (InputQuery.attackAir, InputType.Attack_AIR), (InputQuery.skillAir, InputType.ZH_Air),
            (InputQuery.dash, InputType.DASH), (InputQuery.dashAir, InputType.DASH), (InputQuery.defense, InputType.DEFENSE),
            (InputQuery.magic1, InputType.Zhao1), (InputQuery.magic2, InputType.Zhao2), (InputQuery.magic3, InputType.Zhao3),
            (InputQuery.skill1, InputType.Skill1), (InputQuery.skill2, InputType.Skill2),
            (InputQuery.spSkill, InputType.Bisha), (InputQuery.spSkillUp, InputType.BishaUp),
            (InputQuery.spSkillAir, InputType.BishaAir), (InputQuery.spSkillSuper, InputType.BishaSuper),
            (InputQuery.callFZ, InputType.FZ), (InputQuery.hurtBreak, InputType.HURT_BREAK),
            (InputQuery.zeltor, InputType.ZelTor), (InputQuery.zeltorW, InputType.ZelTorW), (InputQuery.zeltorS, InputType.ZelTorS),
            (InputQuery.ghostDash, InputType.GHOST_DASH), (InputQuery.ghostDashUp, InputType.GHOST_UP), (InputQuery.ghostDashDown, InputType.GHOST_DOWN),
            (InputQuery.throw1, InputType.Catch1), (InputQuery.throw2, InputType.Catch2), (InputQuery.fastStand, InputType.FAST_STAND),
        ]) orders[(int)query] = type;
        return orders;
    }
}
