using Yearlight.Data.Events;
using Yearlight.Engine.Run;
using Yearlight.Fighters.Targets;

namespace Yearlight.Fighters.Events.Variables;

/// <summary>Reads and writes the variables that fighters, sides and the whole game carry, and fighters' gauges beside them.</summary>
public static class CustomParamUtil
{
    /// <summary>Makes the edits one after another; one that cannot be made is left out.</summary>
    public static void Apply(BaseFighter fighter, List<CustomParamEditVO> edits)
    {
        for (int i = 0; i < edits.Count; i++)
        {
            CustomParamEditVO edit = edits[i];
            if (!TryGetValue(fighter, edit.value, edit.valueType, edit.valueDomain, out CustomValue value)) continue;
            if (edit.paramType == CustomParamType.Variable) ApplyCustomParam(fighter, edit, value);
            else ApplyProperty(fighter, edit, value.Number);
        }
    }

    /// <summary>Reads an operand: a text, a variable, or a gauge of somebody.</summary>
    public static bool TryGetValue(BaseFighter fighter, string text, CustomParamValueType type, CustomParamDomain domain, out CustomValue value)
    {
        value = default;
        if (type == CustomParamValueType.Literal)
        {
            value = new CustomValue(Fix64.TryParse(text, out Fix64 written) ? written : Fix64.Zero, text);
            return true;
        }

        if (type == CustomParamValueType.Variable)
        {
            if (GetCustomParamDict(fighter, domain)?.TryGet(text, out string? held, out Fix64 number) != true) return false;
            value = new CustomValue(number, held);
            return true;
        }

        // the other members of both enumerations are the same gauges under the same numbers
        if (getFighterByDomain(fighter, domain) is not { } subject
            || !FighterGauges.TryRead(subject, (CustomParamType)type, out Fix64 gauge)) return false;
        value = new CustomValue(gauge);
        return true;
    }

    /// <summary>
    /// Reading prefers the round's value, while sums are written to the lasting part: a variable that was given
    /// a value of the round keeps that until the round is over.
    /// </summary>
    public static void ApplyCustomParam(BaseFighter fighter, CustomParamEditVO edit, CustomValue value)
    {
        if (GetCustomParamDict(fighter, edit.domain) is not { } variables) return;
        if (edit.type == CustomParamEditType.Assign)
            variables.Set(edit.param, value.Text, isRound: false, isInit: false);
        else if (edit.type == CustomParamEditType.AssignIfAbsent)
            variables.Set(edit.param, value.Text, isRound: !edit.resetOnRound, isInit: true);
        else if (tryCalculate(variables.GetNum(edit.param), value.Number, edit.type, out Fix64 result))
            variables.Set(edit.param, result, isRound: false, isInit: false);
    }

    public static void ApplyProperty(BaseFighter fighter, CustomParamEditVO edit, Fix64 number)
    {
        if (getFighterByDomain(fighter, edit.domain) is { } subject
            && FighterGauges.TryRead(subject, edit.paramType, out Fix64 current)
            && tryCalculate(current, number, edit.type, out Fix64 result)) FighterGauges.Write(subject, edit.paramType, result);
    }

    public static CustomParamDict? GetCustomParamDict(BaseFighter fighter, CustomParamDomain domain) => domain switch
    {
        CustomParamDomain.SELF or CustomParamDomain.OWNER or CustomParamDomain.TARGET => getFighterByDomain(fighter, domain)?.customParamDict,
        CustomParamDomain.SELF_TEAM => OfTeam(fighter),
        CustomParamDomain.TARGET_TEAM => OfTeam(getFighterByDomain(fighter, CustomParamDomain.TARGET)),
        CustomParamDomain.GLOBAL => GameRunModel.I.fightModeData.globalCustomParam,
        _ => null,
    };

    /// <summary>Whom a domain means; a gauge of a side or of the game means the fighter itself.</summary>
    public static BaseFighter? getFighterByDomain(BaseFighter fighter, CustomParamDomain domain) => domain switch
    {
        CustomParamDomain.TARGET => fighter.Targets.getCurrentTargetFighter(),
        CustomParamDomain.OWNER => fighter.getCtrl<FighterOwnerCtrl>()?.getOwnerFighter(),
        _ => fighter,
    };

    /// <summary>False for a division by zero, which changes nothing.</summary>
    public static bool tryCalculate(Fix64 a, Fix64 b, CustomParamEditType type, out Fix64 result)
    {
        Fix64? value = type switch
        {
            CustomParamEditType.Assign => b,
            CustomParamEditType.Add => a + b,
            CustomParamEditType.Subtract => a - b,
            CustomParamEditType.Multiply => a * b,
            CustomParamEditType.Divide when b != Fix64.Zero => a / b,
            _ => null,
        };
        result = value ?? Fix64.Zero;
        return value != null;
    }

    private static CustomParamDict? OfTeam(BaseFighter? fighter) =>
        fighter?.getTeam() is { } team ? GameRunModel.I.fightModeData.teamCustomParam.GetParamDict(team.id) : null;
}
