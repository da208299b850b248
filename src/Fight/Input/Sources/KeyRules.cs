using Yearlight.Data.Events;

namespace Yearlight.Input.Sources;

/// <summary>Which keys make which order, for each kind of source.</summary>
internal sealed class KeyRules
{
    public static readonly KeyRules Keyboard = new(
    [
        (InputQuery.moveLeft, "A"), (InputQuery.moveRight, "D"), (InputQuery.moveUp, "W"), (InputQuery.moveDown, "S"),
        (InputQuery.jump, "K !W !S !J"), (InputQuery.jumpDown, "S K"), (InputQuery.quickJumpDown, "S K"),
        (InputQuery.attack, "J !W !S !K"), (InputQuery.attackAir, "J"), (InputQuery.skillAir, "U"),
        (InputQuery.dash, "L !W !S"), (InputQuery.dashAir, "L !W !S"), (InputQuery.defense, "S"),
        (InputQuery.magic1, "U !W !S"), (InputQuery.magic2, "S U"), (InputQuery.magic3, "W U"),
        (InputQuery.skill1, "S J !K"), (InputQuery.skill2, "W J !K"),
        (InputQuery.spSkill, "I !W !S"), (InputQuery.spSkillUp, "W I"), (InputQuery.spSkillAir, "I"), (InputQuery.spSkillSuper, "S I"),
        (InputQuery.callFZ, "O"), (InputQuery.hurtBreak, "O"),
        (InputQuery.zeltor, "P !W !S"), (InputQuery.zeltorW, "P W"), (InputQuery.zeltorS, "P S"),
        (InputQuery.ghostDash, "L S"), (InputQuery.ghostDashUp, "L W"), (InputQuery.ghostDashDown, "L S"),
        (InputQuery.throw1, "J A|D !K"), (InputQuery.throw2, "U A|D !K"), (InputQuery.fastStand, "L"),
    ]);

    public static readonly KeyRules Gamepad = Keyboard.With((InputQuery.jump, "K !W !S"));

    /// <summary>A finger covers one button at a time, so buttons do not exclude each other.</summary>
    public static readonly KeyRules Touch = Keyboard.With(
        (InputQuery.jump, "K !W !S"), (InputQuery.attack, "J !W !S"), (InputQuery.skill1, "S J"), (InputQuery.skill2, "W J"));

    /// <summary>The transform key does not travel: a transformation is attack and jump together.</summary>
    public static readonly KeyRules Online = Keyboard.With(
        (InputQuery.zeltor, "J K !W !S"), (InputQuery.zeltorW, "J K W"), (InputQuery.zeltorS, "J K S"));

    private readonly KeyRule?[] _rules = new KeyRule?[Enum.GetValues<InputQuery>().Length];

    private KeyRules(ReadOnlySpan<(InputQuery Query, string Keys)> rules)
    {
        foreach ((InputQuery query, string keys) in rules) _rules[(int)query] = new KeyRule(keys);
    }

    /// <summary>Whether the held keys ask for this; pausing is no combination of keys and never fits.</summary>
    public bool Fits<TKeys>(InputQuery query, TKeys keys) where TKeys : IKeys => _rules[(int)query]?.Fits(keys) ?? false;

    /// <summary>Every key of the mask is held.</summary>
    public static bool IsHold<TKeys>(FighterHoldInputType mask, TKeys keys) where TKeys : IKeys
    {
        for (FighterKey key = FighterKey.W; key <= FighterKey.O; key++)
            if ((mask & BitOf(key)) != 0 && !keys.IsHeld(key)) return false;
        return true;
    }

    /// <summary>The key's bit in a mask.</summary>
    public static FighterHoldInputType BitOf(FighterKey key) => (FighterHoldInputType)(2 << (int)key);

    private KeyRules With(params ReadOnlySpan<(InputQuery Query, string Keys)> changes)
    {
        var other = new KeyRules(changes);
        for (int i = 0; i < _rules.Length; i++) other._rules[i] ??= _rules[i];
        return other;
    }
}
