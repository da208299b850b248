using Yearlight.Data.Effects;
using Yearlight.Engine.Models;
using Yearlight.Fighters;

namespace Yearlight.Battle.Effects;

/// <summary>The playing effects of a fight by the role in which they play, and who is in a super move.</summary>
public sealed class EffectMainManager
{
    private readonly GameMap<EffectRunType, GameList<EffectMain>> _effects = new(16);
    private readonly GameMap<IGameSprite, bool> _bishaStateDict = new();

    /// <summary>A freeze decides the fight, so its gap is the same for every player; that of the picture is the player's own choice.</summary>
    private readonly EffectThrottle _throttle = new(0.1f);
    private readonly EffectThrottle _drawn = new(GlobalModel.I.gameSettingModel.sameEffectGap);

    public EffectMainManager()
    {
        foreach (EffectRunType type in Enum.GetValues<EffectRunType>()) _effects.Add(type, new GameList<EffectMain> { Capacity = 32 });
    }

    /// <summary>Ends every effect at once, without letting it run out, and forgets all states.</summary>
    public void Clear()
    {
        foreach (EffectRunType type in _effects.Keys)
        {
            GameList<EffectMain> list = _effects.Get(type);
            for (int i = 0; i < list.Count; i++) list[i].Release();
            list.Clear();
        }
        _throttle.Clear();
        _drawn.Clear();
        _bishaStateDict.Clear();
    }

    /// <summary>Whether a repeated hit or guard effect freezes nothing.</summary>
    public bool EffectTooOften(EffectRunType effectRunType, EffectParam param, Vector3 currentPos) =>
        _throttle.EffectTooOften(effectRunType, param, currentPos);

    /// <summary>Whether it is not shown again either.</summary>
    public bool DrawnTooOften(EffectRunType effectRunType, EffectParam param, Vector3 currentPos) =>
        _drawn.EffectTooOften(effectRunType, param, currentPos);

    public void AddEffect(EffectRunType effectRunType, EffectMain effect) => _effects.Get(effectRunType).Add(effect);

    /// <summary>The live list of a role, oldest first, or nothing.</summary>
    public GameList<EffectMain>? GetEffects(EffectRunType type) => _effects.TryGet(type);

    /// <summary>Also true in the frame in which the last one has ended.</summary>
    public bool HasEffects(EffectRunType type) => GetEffects(type) is { Count: > 0 };

    /// <summary>Whether a definition plays, on a target or anywhere; one that has ended in this frame counts.</summary>
    public bool HasEffect(EffectRunType type, EffectParam ev, IGameSprite? target)
    {
        if (GetEffects(type) is not { } list) return false;
        foreach (EffectMain effect in list)
            if (effect.param == ev && (target == null || effect.target == target)) return true;
        return false;
    }

    /// <summary>A new list of everything that plays.</summary>
    public List<EffectMain> GetAllEffects()
    {
        List<EffectMain> all = [];
        foreach (EffectRunType type in _effects.Keys) all.AddRange(_effects.Get(type));
        return all;
    }

    /// <summary>Ends the effects of a sprite; on request only those of one definition.</summary>
    public void EndTargetEffects(EffectRunType type, IGameSprite target, EffectParam? ev = null)
    {
        if (GetEffects(type) is not { } list) return;
        for (int i = 0; i < list.Count; i++)
            if (list[i].target == target && (ev == null || list[i].param == ev)) list[i].EndEffect();
    }

    /// <summary>Remembers a super move; once it is the super kind it stays that until it ends.</summary>
    public void SetBishaState(IGameSprite sprite, bool value)
    {
        if (!GetBishaSuper(sprite)) _bishaStateDict.Add(sprite, value);
    }

    public bool GetBishaSuper(IGameSprite sprite) => _bishaStateDict.TryGet(sprite);

    public void RemoveBishaState(IGameSprite sprite) => _bishaStateDict.Remove(sprite);

    /// <summary>One logic frame. An effect that ends in it leaves its list in the next one.</summary>
    public void Render(bool isRenderLogicOrUpdate)
    {
        if (isRenderLogicOrUpdate)
        {
            _throttle.Render();
            _drawn.Render();
        }
        List<EffectRunType> types = _effects.Keys;
        for (int i = 0; i < types.Count; i++) Render(_effects.Get(types[i]), isRenderLogicOrUpdate);
    }

    private static void Render(GameList<EffectMain> list, bool isRenderLogicOrUpdate)
    {
        int kept = 0, count = list.Count;
        for (int i = 0; i < count; i++)
        {
            EffectMain effect = list[i];
            if (!effect.IsActive || !effect.Exists) continue;
            list[kept++] = effect;
            effect.Render(isRenderLogicOrUpdate);
        }
        list.RemoveRange(kept, count - kept);
    }
}
