using Yearlight.Data.Challenge;
using Yearlight.Data.Fighters;
using Yearlight.Modes.Challenge.Buffs;

namespace Yearlight.Modes.Challenge;

/// <summary>The player's side of a run.</summary>
public sealed class ChallengePlayerData
{
    private readonly BuffList _buffs = new();
    private readonly Action<ChallengeBuff> _remove;

    /// <param name="isFixedCharacter">The stage has chosen the fighter.</param>
    public ChallengePlayerData(FighterAssetParam selectedFighter, bool isFixedCharacter)
    {
        (this.selectedFighter, this.isFixedCharacter) = (selectedFighter, isFixedCharacter);
        _remove = RemoveBuff;
    }

    public FighterAssetParam selectedFighter { get; }
    public Fix64 currentHp { get; set; }
    public Fix64 maxHp { get; set; }
    public List<ChallengeBuff> activeBuffs => _buffs.All;

    /// <summary>Chosen on getting up again.</summary>
    public ChallengeBuff? reviveBuff { get; set; }

    public bool isFixedCharacter { get; }

    /// <summary>Knocked out, and not up again yet.</summary>
    public bool isDead { get; set; }

    public int totalDamageDealt { get; set; }

    /// <summary>The most hits in one go.</summary>
    public int maxCombo { get; set; }

    public void AddBuff(ChallengeBuff? buff)
    {
        if (buff != null) _buffs.Add(buff);
    }

    public void RemoveBuff(ChallengeBuff? buff)
    {
        if (buff != null) activeBuffs.Remove(buff);
    }

    public void ClearAllBuffs()
    {
        activeBuffs.Clear();
        reviveBuff = null;
    }

    public void UpdateBuffs(float seconds) => _buffs.Update(seconds, _remove);

    public float GetAttackBonus() => Sum(ChallengeBuffType.Attack) + Revived(ChallengeBuffType.Attack);

    public float GetDefenseBonus() => Sum(ChallengeBuffType.Defense) + Revived(ChallengeBuffType.Defense);

    public float GetCritRate() => Sum(ChallengeBuffType.Crit);

    public float GetCooldownReduction() => Sum(ChallengeBuffType.Cooldown);

    public bool HasArmor() => activeBuffs.Exists(static buff => buff.buffType == ChallengeBuffType.Armor);

    private float Sum(ChallengeBuffType type) => activeBuffs.Where(buff => buff.buffType == type).Sum(static buff => buff.value);

    private float Revived(ChallengeBuffType type) => reviveBuff?.buffType == type ? reviveBuff.value : 0;
}
