using System.Globalization;
using Yearlight.Fighters.Combat;
using Yearlight.Fighters.Data;
using Yearlight.Fighters.Events.Model;
using Yearlight.Fighters.Targets;

namespace Yearlight.Fighters.Events;

/// <summary>Turns what event data says about following, holding and buffs into what the fighters' controllers take.</summary>
public static class EventParamUtil
{
    public static MoveToTargetVO ConvertMoveToTargetParam(MoveToTargetEventParamVO eventParam) => eventParam.RunTime ??= new MoveToTargetVO
    {
        enabX = eventParam.setX.enable,
        enabY = eventParam.setY.enable,
        offset = Enabled(eventParam.setX.enable, eventParam.setX.offset, eventParam.setY.enable, eventParam.setY.offset),
        changeDirect = eventParam.setX.enable && eventParam.changeDirect,
        checkRangeX = eventParam.setX is { enable: true, checkRange: true },
        rangeX = Range(eventParam.setX.enable, eventParam.setX.range),
        checkRangeY = eventParam.setY is { enable: true, checkRange: true },
        rangeY = Range(eventParam.setY.enable, eventParam.setY.range),
    };

    public static FollowTargetVO ConvertFollowTargetParam(FollowTargetEventParamVO eventParam) => eventParam.RunTime ??= new FollowTargetVO
    {
        enabX = eventParam.setX.enable,
        enabY = eventParam.setY.enable,
        offset = Enabled(eventParam.setX.enable, eventParam.setX.offset, eventParam.setY.enable, eventParam.setY.offset),
        followSpd = Enabled(eventParam.setX.enable, eventParam.setX.speed, eventParam.setY.enable, eventParam.setY.speed),
        changeDirect = eventParam.setX.enable && eventParam.changeDirect,
        sameDirect = eventParam.setX.enable && eventParam.sameDirect,
        checkRangeX = eventParam.setX is { enable: true, checkRange: true },
        rangeX = Range(eventParam.setX.enable, eventParam.setX.range),
        checkRangeY = eventParam.setY is { enable: true, checkRange: true },
        rangeY = Range(eventParam.setY.enable, eventParam.setY.range),
    };

    public static LockTargetVO ConvertLockTargetParam(TargetLockPosEventParamVO param) => param.RunTime ??= new LockTargetVO
    {
        lockByAimArea = param.lockByAimArea,
        offset = new Fix64Vector2(param.offset),
        speed = new Fix64Vector2(param.speed),
    };

    /// <summary>A buff of its own for each call: its time runs down.</summary>
    public static FighterBuffVO ConvertFighterBuffVO(FighterBuffParamVO param) =>
        new(param.type, BuffParam(param), param.hold > 0 ? new Fix64(param.hold) : Fix64.One) { customEffect = param.customEffect };

    /// <summary>A whole number, else any other number, else the text itself.</summary>
    private static object BuffParam(FighterBuffParamVO param)
    {
        if (param.type == BuffType.STEEL_BODY) return param.param == "2" ? SteelBodyType.Heavy : SteelBodyType.Lite;
        if (int.TryParse(param.param, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int whole)) return whole;
        if (float.TryParse(param.param, NumberStyles.Float, CultureInfo.InvariantCulture, out float number)) return number;
        return param.param;
    }

    private static Fix64Vector2 Enabled(bool isX, float x, bool isY, float y) =>
        new(isX ? new Fix64(x) : Fix64.Zero, isY ? new Fix64(y) : Fix64.Zero);

    private static Fix64Vector2 Range(bool enabled, Vector2 range) => enabled ? new Fix64Vector2(range) : default;
}
