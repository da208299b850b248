using System.Globalization;
using Yearlight.Data.Effects;
using Yearlight.Data.Events;
using Yearlight.Data.Fighters;
using Yearlight.Fighters.Combat;

namespace Yearlight.Fighters.Events;

/// <summary>Turns what event data says about following, holding and buffs into what the fighters' controllers take.</summary>
public static class EventParamUtil
{
    /// <summary>Converts all that an event says, so that a running fight finds it done.</summary>
    public static void Prepare(BaseEventParam param)
    {
        switch (param)
        {
            case TargetEventParam aim:
                ConvertMoveToTargetParam(aim.moveToTarget);
                ConvertFollowTargetParam(aim.followTarget);
                ConvertLockTargetParam(aim.targetLockPosParam);
                ConvertFighterBuffVO(aim.buff);
                break;
            case OwnerEventParam help:
                ConvertMoveToTargetParam(help.moveToOwner);
                ConvertFollowTargetParam(help.followOwner);
                ConvertLockTargetParam(help.ownerLockPosParam);
                break;
            case MoveEventParam move: ConvertMoveToTargetParam(move.moveToFighterEffect); break;
            case FighterEffectEventParam call:
                ConvertMoveToTargetParam(call.moveToTarget);
                ConvertFollowTargetParam(call.followTarget);
                break;
            case PropertyEventParam change: ConvertFighterBuffVO(change.buff); break;
            case EffectEventParam { effect: not null } show: ConvertEffect(show); break;
        }
    }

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

    /// <summary>A definition of its own, without what the event leaves out; the designer's stays as it is.</summary>
    public static EffectParam ConvertEffect(EffectEventParam param)
    {
        if (param.RunTime is { } known) return known;
        EffectParam copy = param.effect!.Clone();
        if (param.ignoreTimeScale.IsSet(out bool ignore)) copy.ignoreTimeScale = ignore;
        if (param.enableOptions != EffectEnableOptions.All) setEffectEnables(copy, param.enableOptions);
        return param.RunTime = copy;
    }

    public static FighterBuffVO ConvertFighterBuffVO(FighterBuffParamVO param) =>
        new(param.type, param.RunTime ??= BuffParamOf(param), param.hold > 0 ? new Fix64(param.hold) : Fix64.One) { customEffect = param.customEffect };

    /// <summary>A whole number, else any other number, else the text itself.</summary>
    private static BuffParam BuffParamOf(FighterBuffParamVO param)
    {
        if (param.type == BuffType.STEEL_BODY) return param.param == "2" ? SteelBodyType.Heavy : SteelBodyType.Lite;
        if (int.TryParse(param.param, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int whole)) return whole;
        if (float.TryParse(param.param, NumberStyles.Float, CultureInfo.InvariantCulture, out float number)) return number;
        return param.param;
    }

    private static void setEffectEnables(EffectParam copy, EffectEnableOptions options)
    {
        bool Lacks(EffectEnableOptions feature) => (options & feature) == 0;

        if (Lacks(EffectEnableOptions.Sound)) copy.sound = null;
        if (Lacks(EffectEnableOptions.Shake)) copy.shake = copy.shakeFloor = ShakeStrengh.NONE;
        if (Lacks(EffectEnableOptions.Freeze)) copy.freeze = 0;
        if (Lacks(EffectEnableOptions.SlowDown)) copy.slowDown = 0;
        if (Lacks(EffectEnableOptions.Direction)) copy.followDirect = false;
        if (Lacks(EffectEnableOptions.Shine)) copy.shine = ShineStrengh.NONE;
        if (Lacks(EffectEnableOptions.Focus)) copy.cameraFocus = 0;
        if (Lacks(EffectEnableOptions.Follow)) copy.followTarget = false;
        if (Lacks(EffectEnableOptions.Map)) copy.mapMaterial = MapMaterialEffectType.UNSET;
    }

    private static Fix64Vector2 Enabled(bool isX, float x, bool isY, float y) =>
        new(isX ? new Fix64(x) : Fix64.Zero, isY ? new Fix64(y) : Fix64.Zero);

    private static Fix64Vector2 Range(bool enabled, Vector2 range) => enabled ? new Fix64Vector2(range) : default;
}
