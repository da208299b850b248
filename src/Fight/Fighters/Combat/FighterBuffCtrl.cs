using Yearlight.Battle.Effects;
using Yearlight.Data.Effects;
using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Fighters.Snapshots;

namespace Yearlight.Fighters.Combat;

/// <summary>A fighter's buffs, one of each type: puts them in force, shows them, counts their time and undoes them.</summary>
public sealed class FighterBuffCtrl : FighterCtrl
{
    private static readonly FighterBuffFilter Lasting = buff => buff.holdForever;

    private readonly List<FighterBuffVO> _buffs = new(8);
    private readonly List<FighterBuffVO> _finishedBuffs = new(8);

    /// <summary>Adds a buff. One of a type that the fighter has already only lengthens that.</summary>
    public void AddBuff(FighterBuffVO buff)
    {
        Log.Info($"AddBuff : {buff.type}");
        int known = IndexOf(buff.type);
        if (known >= 0)
        {
            if (_buffs[known].hold != Fix64.Zero && buff.hold > _buffs[known].hold) _buffs[known] = _buffs[known] with { hold = buff.hold };
            Show(_buffs[known]);      // the kept one's effect, which its removal ends
            return;
        }
        BuffKind.Of(buff.type).Apply(_fighter, buff);
        Show(buff);
        _buffs.Add(buff);
    }

    /// <summary>Removes the buff of a type, if the filter accepts it.</summary>
    public void RemoveBuff(BuffType type, FighterBuffFilter? filter = null)
    {
        int index = IndexOf(type);
        if (index < 0 || filter?.Invoke(_buffs[index]) == false) return;
        Log.Info($"removeBuff : {type}");
        FighterBuffVO buff = _buffs[index];
        BuffKind.Of(type).Undo(_fighter);
        Hide(buff);
        _buffs.RemoveAt(index);
    }

    /// <summary>Removes the custom buff with this text.</summary>
    public void RemoveCustomBuff(string text)
    {
        if (GetBuff(BuffType.CUSTOM)?.GetParam<string>() == text) RemoveBuff(BuffType.CUSTOM);
    }

    public FighterBuffVO? GetBuff(BuffType type) => IndexOf(type) is >= 0 and var index ? _buffs[index] : null;

    public bool hasBuff(BuffType type) => IndexOf(type) >= 0;

    /// <summary>Puts every buff in force again: resets and special states write the same fields.</summary>
    public void UpdateBuffState()
    {
        for (int i = 0; i < _buffs.Count; i++) BuffKind.Of(_buffs[i].type).Apply(_fighter, _buffs[i]);
    }

    public override void RenderAfter()
    {
        if (_buffs.Count == 0) return;
        Fix64 step = GameUtils.closingStep;
        if (step == Fix64.Zero) return;
        _finishedBuffs.Clear();
        for (int i = 0; i < _buffs.Count; i++)
        {
            if (_buffs[i].holdForever) continue;
            _buffs[i] = _buffs[i] with { hold = _buffs[i].hold - step };
            if (_buffs[i].hold <= Fix64.Zero) _finishedBuffs.Add(_buffs[i]);
        }
        foreach (FighterBuffVO buff in _finishedBuffs) RemoveBuff(buff.type);
        _finishedBuffs.Clear();
    }

    public override void onIdle() => RemoveBuff(BuffType.STEEL_BODY, Lasting);

    public override void onResetStatus() => UpdateBuffState();

    public override void onDestroy()
    {
        if (_fighter != null) EffectCtrl.I?.endEffect(EffectRunType.BUFF, _fighter);
        _buffs.Clear();
    }

    public override object? getSyncData() => new FighterBuffCtrlSyncData
    {
        ctrlType = nameof(FighterBuffCtrl),
        buffs = _buffs.ConvertAll(buff => new BuffSyncInfo((int)buff.type, buff.hold, buff.param, buff.holdForever)),
    };

    /// <summary>Buffs that were not there when the snapshot was made stay.</summary>
    public override void updateSyncData(object? data)
    {
        if (data is not FighterBuffCtrlSyncData saved) return;
        foreach (BuffSyncInfo info in saved.buffs)
        {
            var type = (BuffType)info.buffType;
            int known = IndexOf(type);
            if (known >= 0) _buffs[known] = _buffs[known] with { hold = info.hold };
            else AddBuff(info.holdForever ? new FighterBuffVO(type, info.param) : new FighterBuffVO(type, info.param, info.hold));
        }
    }

    private int IndexOf(BuffType type)
    {
        for (int i = 0; i < _buffs.Count; i++)
            if (_buffs[i].type == type) return i;
        return -1;
    }

    private void Show(FighterBuffVO buff)
    {
        if (EffectOf(buff) is { } effect) EffectCtrl.I?.doEffectBuff(effect, _fighter, 1);
    }

    private void Hide(FighterBuffVO buff)
    {
        if (EffectOf(buff) is { } effect) EffectCtrl.I?.endEffect(EffectRunType.BUFF, _fighter, effect);
    }

    private static EffectParam? EffectOf(FighterBuffVO buff) => EffectCtrl.DEFINE is { } effects
        ? BuffKind.Of(buff.type).Effect(effects, buff)
        : buff.customEffect;
}
