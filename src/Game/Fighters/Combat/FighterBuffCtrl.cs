using Yearlight.Battle.Effects;
using Yearlight.Battle.Effects.Data;
using Yearlight.Engine;
using Yearlight.Fighters.Data;
using Yearlight.Fighters.Snapshots;

namespace Yearlight.Fighters.Combat;

/// <summary>A fighter's buffs, one of each type: puts them in force, shows them, counts their time and undoes them.</summary>
public sealed class FighterBuffCtrl : FighterCtrl
{
    private static readonly FighterBuffFilter Lasting = buff => buff.holdForever;

    private readonly List<FighterBuffVO> _buffs = [];
    private readonly List<FighterBuffVO> _finishedBuffs = [];

    /// <summary>Adds a buff. One of a type that the fighter has already only lengthens that.</summary>
    public void AddBuff(FighterBuffVO buff)
    {
        Log.Info($"AddBuff : {buff.type}");
        if (GetBuff(buff.type) is { } known)
        {
            if (known.hold != Fix64.Zero && buff.hold > known.hold) known.hold = buff.hold;
            Show(known);      // the kept one's effect, which its removal ends
            return;
        }
        BuffKind.Of(buff.type).Apply(_fighter, buff);
        Show(buff);
        _buffs.Add(buff);
    }

    /// <summary>Removes the buffs of a type that the filter accepts, or all of them.</summary>
    public void RemoveBuff(BuffType type, FighterBuffFilter? filter = null)
    {
        for (int i = _buffs.Count - 1; i >= 0; i--)      // a fighter has one buff of a type
            if (i < _buffs.Count && _buffs[i].type == type && filter?.Invoke(_buffs[i]) != false) RemoveBuff(_buffs[i]);
    }

    /// <summary>Removes the custom buff with this text.</summary>
    public void RemoveCustomBuff(string text)
    {
        if (GetBuff(BuffType.CUSTOM) is { } buff && buff.GetParam<string>() == text) RemoveBuff(buff);
    }

    public void RemoveBuff(FighterBuffVO buff)
    {
        if (!_buffs.Contains(buff)) return;
        Log.Info($"removeBuff : {buff.type}");
        BuffKind.Of(buff.type).Undo(_fighter);
        Hide(buff);
        _buffs.Remove(buff);
    }

    public FighterBuffVO? GetBuff(BuffType type)
    {
        for (int i = 0; i < _buffs.Count; i++)
            if (_buffs[i].type == type) return _buffs[i];
        return null;
    }

    public bool hasBuff(BuffType type) => GetBuff(type) != null;

    /// <summary>False for the look of a steel body while a buff holds one.</summary>
    public bool AllowRemoveBuffEffect(EffectParam effect) =>
        EffectCtrl.DEFINE is not { } effects || (effect != effects.steelBody && effect != effects.steelBodyHeavy) || !hasBuff(BuffType.STEEL_BODY);

    /// <summary>Puts every buff in force again: resets and special states write the same fields.</summary>
    public void UpdateBuffState()
    {
        for (int i = 0; i < _buffs.Count; i++) BuffKind.Of(_buffs[i].type).Apply(_fighter, _buffs[i]);
    }

    public override void RenderAfter()
    {
        if (_buffs.Count == 0) return;
        Fix64 step = GameUtils.getFixedGameDeltaTime();
        if (step == Fix64.Zero) return;
        _finishedBuffs.Clear();
        foreach (FighterBuffVO buff in _buffs)
            if (!buff.holdForever && (buff.hold -= step) <= Fix64.Zero) _finishedBuffs.Add(buff);
        foreach (FighterBuffVO buff in _finishedBuffs) RemoveBuff(buff);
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
            if (GetBuff(type) is { } known) known.hold = info.hold;
            else AddBuff(info.holdForever ? new FighterBuffVO(type, info.param) : new FighterBuffVO(type, info.param, info.hold));
        }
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
